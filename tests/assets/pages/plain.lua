local whole = { min={0, 0}, max={1, 1}, size={0, 0} }
return { Rect=whole,
  { name="Buy", Rect={ size={200, 80} }, LongClickButton={} },
  { name="List", Rect={ size={400, 500} }, { name="Cell", Rect={ size={400, 100} } } } }
