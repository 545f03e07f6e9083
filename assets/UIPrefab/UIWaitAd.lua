return waiting_page "UIWaitAd"
