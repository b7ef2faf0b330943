namespace Game.Growth;

/// <summary>The video that a row of advice offers in place of a way: it pays a little of one currency.</summary>
public static class AdviceVideo
{
    /// <summary>False once the day's videos are used up; advice without a video is never used up.</summary>
    public static bool IsLeft(DefeatAdvice advice) =>
        !advice.EnableDisplayVideoButton || !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdOf(advice));

    public static void Offer(DefeatAdvice advice)
    {
        if (!IsLeft(advice))
        {
            return;
        }

        MSG_VIDEO_OPEN_POPUP_VIEW.Post(new UIVideoPopupModel(AdOf(advice), Localization.Format("广告二次确认key12"), (watched, _) =>
        {
            if (watched)
            {
                Pay(advice.CurrencyID);
            }
        }, advice.CurrencyID)
        {
            smallIcon = CurrencyHelper.GetCurrencyIconName(advice.CurrencyID) ?? "",
            smallDesc = $"x{CurrencyHelper.GetCurrencyAdAwardQuantity(advice.CurrencyID)}",
        });
    }

    public static int AdOf(DefeatAdvice advice) => CurrencyHelper.GetCurrencyAdID(advice.CurrencyID);

    private static void Pay(int currency)
    {
        var amount = CurrencyHelper.GetCurrencyAdAwardQuantity(currency);
        CoinProxy.GetInstance().Gain(currency, amount, CurrencyObtainPass.挖矿);
        MSG_FLYING_COIN.Post(currency, int.CreateSaturating(amount), Screen.Size / 2, true);
        ShopSystem.GetInstance().OpenPopupShelf_ADFree();
    }
}
