return waiting_page "UIWaitAd_Bath"
