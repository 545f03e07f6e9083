return { { name = "wheel" } }
