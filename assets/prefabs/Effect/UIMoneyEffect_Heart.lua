return flying_reward "UIMoneyEffect_Heart"
