-- The first scene: the objects that live as long as the program. LoadingMgr comes first.
return {
  { name="Game", components={
    { type="LoadingMgr", isUsedData=true, isExcuteGuide=true, isUsedlanguage=false },
    { type="TAManager" }, { type="GameManager" }, { type="SoundManager" }, { type="TimerMgr" },
    { type="ReyunProxyManager" }, { type="GDTAndroidADManager" },
  } },
}
