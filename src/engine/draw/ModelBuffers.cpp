#include "engine/draw/ModelBuffers.h"

#include <cstddef>

void ModelBuffers::Bind(const ModelRef& model) {
    const auto found = entries.find(model.get());
    if (found != entries.end() && !found->second.model.expired()) return glBindVertexArray(found->second.layout);

    Entry entry;
    entry.model = model;
    const auto& [vertices, indices] = model->mesh;
    glBindVertexArray(entry.layout);
    glBindBuffer(GL_ARRAY_BUFFER, entry.vertices);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices.size() * sizeof(Vertex)), vertices.data(), GL_STATIC_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, entry.indices);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(uint32_t)), indices.data(),
                 GL_STATIC_DRAW);
    const auto attribute = [](GLuint index, int count, GLenum type, GLboolean isShare, size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, count, type, isShare, sizeof(Vertex), reinterpret_cast<const void*>(offset));
    };
    attribute(0, 3, GL_FLOAT, GL_FALSE, offsetof(Vertex, position));
    attribute(1, 4, GL_BYTE, GL_TRUE, offsetof(Vertex, normal));
    attribute(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, colour));
    entries.insert_or_assign(model.get(), std::move(entry));
}

void ModelBuffers::DropUnused() {
    std::erase_if(entries, [](const auto& entry) { return entry.second.model.expired(); });
}
