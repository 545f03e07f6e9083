return flying_reward "UIMoneyEffect"
