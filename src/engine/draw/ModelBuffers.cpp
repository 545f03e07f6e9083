/*
 * Hands a model's mesh to GL when it is first drawn and finds it again by the model's address.
 * Bind leaves the vertex array bound for the draw calls that follow.
 */
#include "engine/draw/ModelBuffers.h"

#include <cstddef>
#include <utility>

GLenum ModelBuffers::Bind(const ModelRef& model) {
    const auto found = entries.find(model.get());
    // A new model may get the address of one that is gone; the expired pointer tells them apart,
    // and the stale entry is replaced below.
    if (found != entries.end() && !found->second.model.expired()) {
        glBindVertexArray(found->second.layout);
        return found->second.indexType;
    }
    const auto upload = [](GLenum target, GLuint buffer, const auto& content) {
        glBindBuffer(target, buffer);
        glBufferData(target, GLsizeiptr(content.size() * sizeof(content[0])), content.data(), GL_STATIC_DRAW);
    };
    Entry entry;
    entry.model = model;
    // Empties the model's mesh, so it can be uploaded only once.
    const auto [vertices, indices] = std::exchange(model->mesh, {});
    glBindVertexArray(entry.layout);
    upload(GL_ARRAY_BUFFER, entry.vertices, vertices);
    // With 65536 vertices the highest index is 65535, which still fits 16 bits.
    entry.indexType = vertices.size() <= 0x10000 ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT;
    if (entry.indexType == GL_UNSIGNED_SHORT)
        upload(GL_ELEMENT_ARRAY_BUFFER, entry.indices, std::vector<uint16_t>(indices.begin(), indices.end()));
    else
        upload(GL_ELEMENT_ARRAY_BUFFER, entry.indices, indices);
    const auto attribute = [](GLuint index, int count, GLenum type, GLboolean isShare, size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, count, type, isShare, sizeof(Vertex), reinterpret_cast<const void*>(offset));
    };
    attribute(0, 3, GL_FLOAT, GL_FALSE, offsetof(Vertex, position));
    // The fourth byte is patternSize, and pattern below; both arrive as shares, of 127 and 255.
    attribute(1, 4, GL_BYTE, GL_TRUE, offsetof(Vertex, normal));
    attribute(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, colour));
    return entries.insert_or_assign(model.get(), std::move(entry)).first->second.indexType;
}

void ModelBuffers::DropUnused() {
    std::erase_if(entries, [](const auto& entry) { return entry.second.model.expired(); });
}
