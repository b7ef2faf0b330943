namespace Game.Events.Activities;

/// <summary>The fish party: the fish caught so far and the rewards for them.</summary>
public sealed class UIActivityFishPartyView : ActivityView<UIActivityFishPartyComponents>
{
    protected override string SampleActivity => ActivityIds.FishParty;

    private static ActivityFishPartyProxy Party => ActivityFishPartyProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Fish.JumpsTo(SystemIds.Fishing);

    protected override void OnActivityOpen()
    {
        Ui.Fish.Interactable = GameControl.GetCurrentStateId() == GameConstants.GAME_STATE_LEVEL;
        BIEventHelper.SendEnterFishParty(UIHelper.ParseInt(Bundle.activityInfo.Id));
    }

    protected override void RefreshLocalizationFunction()
    {
        var count = Party.Data.Count;
        Ui.Header.Show(Bundle);
        Ui.Caught.Format("activity_fish_caught", count);
        Ui.List.Show(Party.DropList.Select(reward =>
            new Offer($"Reward{reward.ID}", Localization.Format("activity_fish_goal", reward.NeedCount), reward.DropID,
                () => Receive(reward))
            {
                Note = $"{Math.Min(count, reward.NeedCount)}/{reward.NeedCount}",
                Unavailable = count < reward.NeedCount ? Offer.NotYet : Party.CanReceive(reward) ? null : Offer.Claimed,
            }));
    }

    private void Receive(ActivityRewardData reward)
    {
        Party.ReceiveReward(reward.ID);
        RefreshLocalizationFunction();
    }
}
