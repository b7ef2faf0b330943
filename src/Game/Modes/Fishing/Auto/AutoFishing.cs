namespace Game.Modes.Fishing;

/// <summary>What auto fishing does with a catch.</summary>
public static class AutoFishing
{
    /// <summary>False if it has to stop: for a catch that the player asked to see, which stays on the hook, or for a full hold.</summary>
    public static bool Disposition()
    {
        var (choices, result) = (FishingAutoPlayProxy.GetInstance().Data, FishingResultProxy.GetInstance());
        var isOfConcern = (choices.IsConcernIllustration && result.Data.IsNewIllustration)
            || (choices.IsConcernRecord && result.Data.IsNewRecord)
            || (choices.IsStopWhenCanSubmit && FishDailyTaskSystem.GetInstance().IsEnableSubmitFish(result.Item));
        return !isOfConcern && FishingItemHelper.StowOrSell() && !FishProxy.GetInstance().BoatMax;
    }
}
