namespace Game.Modes.Fishing;

/// <summary>When auto fishing may start, and what it does with a catch.</summary>
public static class AutoFishing
{
    private static FishProxy Boat => FishProxy.GetInstance();

    /// <summary>Puts away what still hangs on the hook and begins; says why if it cannot.</summary>
    public static bool Begin()
    {
        var isShown = GameServer.GetInstance().GetFishingKernelWrapper().Phase == FishingPhase.Show;
        if ((isShown && !FishingItemHelper.StowOrSell()) || !Boat.IsAtPond || Boat.BoatMax)
        {
            UICommonTools.ShowTips("fish_auto_ashore");
            return false;
        }

        MSG_FISHING_AUTO_PLAY_SWITCH.Post(true);
        return true;
    }

    /// <summary>False if it has to stop: for a catch that the player asked to see, which stays on the hook, or for a full hold.</summary>
    public static bool Disposition()
    {
        var (choices, result) = (FishingAutoPlayProxy.GetInstance(), FishingResultProxy.GetInstance());
        var isOfConcern = choices.HasItemID(result.Item.ID)
            || (choices.Data.IsConcernIllustration && result.Data.IsNewIllustration)
            || (choices.Data.IsConcernRecord && result.Data.IsNewRecord)
            || (choices.Data.IsStopWhenCanSubmit && FishDailyTaskSystem.IsEnableSubmitFish(result.Item));
        return !isOfConcern && FishingItemHelper.StowOrSell() && !Boat.BoatMax;
    }
}
