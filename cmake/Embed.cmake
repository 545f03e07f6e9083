# Compiles the given files into the program. Each is found again by its file name: EmbeddedFile("bath_houseConfig.csv").
function(embed_tables out)
  set(source ${CMAKE_BINARY_DIR}/Embedded.cpp)
  set(text "#include \"engine/Embedded.h\"\n\n#include <cstring>\n\n")
  set(entries "")
  set(index 0)
  foreach(file ${ARGN})
    get_filename_component(name ${file} NAME)
    string(APPEND text
      "asm(\".section .rodata\\n\" \"embedded${index}:\\n\" \".incbin \\\"${file}\\\"\\n\" \"embeddedEnd${index}:\\n\" \".byte 0\\n\" \".previous\\n\");\n"
      "extern \"C\" const char embedded${index}[], embeddedEnd${index}[];\n")
    string(APPEND entries "    if (name == \"${name}\") return {embedded${index}, size_t(embeddedEnd${index} - embedded${index})};\n")
    math(EXPR index "${index} + 1")
  endforeach()
  string(APPEND text "\nstd::string_view EmbeddedFile([[maybe_unused]] std::string_view name) {\n${entries}    return {};\n}\n")
  file(GENERATE OUTPUT ${source} CONTENT "${text}")
  set_source_files_properties(${source} PROPERTIES OBJECT_DEPENDS "${ARGN}" GENERATED TRUE)
  set(${out} ${source} PARENT_SCOPE)
endfunction()
