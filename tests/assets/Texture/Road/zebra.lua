return { size = { 4, 4 } }
