return {
    { name = "first", Witness = {} },
    { name = "second", Witness = {}, active = false },
    { name = "third", { name = "child", Witness = {} } },
}
