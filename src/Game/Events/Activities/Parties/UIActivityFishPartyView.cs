/*
 * Shows the fish party's state from its proxy: the fishing bonuses, the favoured fish group, the
 * count of fish and the rewards that count unlocks. RefreshLocalizationFunction redraws everything
 * in one pass, and a successful claim calls it again. The same rewards appear twice, as nodes on
 * the progress bar and as offers in the list, and both compare their goal with the same count.
 */
using Game.Modes.Fishing;

namespace Game.Events.Activities;

/// <summary>The fish party: its bonus to fishing, the fish caught so far and the rewards for them.</summary>
public sealed class UIActivityFishPartyView : ActivityView<UIActivityFishPartyComponents>
{
    protected override string SampleActivity => ActivityIds.FishParty;

    private static ActivityFishPartyProxy Party => ActivityFishPartyProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Fish.JumpsTo(SystemIds.Fishing);

    protected override void OnOpenFunction()
    {
        // The jump to fishing is open in the level state; in any other state the button rests,
        // with the given text key as the reason.
        Ui.Fish.RestsFor(GameControl.GetCurrentStateId() == GameConstants.GAME_STATE_LEVEL ? null : "tips文字key26");
        BIEventHelper.SendEnterFishParty(UIHelper.ParseInt(Bundle.activityInfo.Id));
    }

    protected override void RefreshLocalizationFunction()
    {
        // Count and rewards are read once, so the nodes and the list below agree with each other.
        var (count, rewards) = (Party.Data.Count, Party.DropList.ToList());
        Ui.Header.Show(Bundle);
        Ui.FishAttr.Show(Party.AttributeList, (line, bonus) =>
        {
            // The key of a bonus is the number of a FishingAttribute; FishingBonus then supplies
            // the name and the formatted value.
            var attribute = new FishingBonus((FishingAttribute)bonus.Key, bonus.Value);
            line.Text.Text = $"{attribute.Name} +{attribute.Text}";
        });
        Ui.FishGroup.Key = TableDatas.GetRow("fish_group", Party.UpFishType).Text("FishGroupName");
        Ui.FishCount.Text = $"{count}";
        Ui.FishSlider.Value = Party.Progress;
        Ui.Nodes.Show(rewards, (node, reward) =>
        {
            node.NeedCount.Text = $"{reward.NeedCount}";
            node.Reached.Active = count >= reward.NeedCount;
        });
        // The goal is tested first, so a false CanReceive after it can be shown as claimed. With a
        // goal of 20, a count of 12 reads "12/20" and not yet, while a count of 35 is cut to
        // "20/20" and is either open or claimed.
        Ui.List.Show(rewards.Select(reward =>
            new Offer($"Reward{reward.ID}", Localization.Format("activity_fish_goal", reward.NeedCount), reward.DropID,
                () => Receive(reward))
            {
                Note = $"{Math.Min(count, reward.NeedCount)}/{reward.NeedCount}",
                Unavailable = count < reward.NeedCount ? Offer.NotYet : Party.CanReceive(reward) ? null : Offer.Claimed,
            }));
    }

    private void Receive(ActivityRewardData reward)
    {
        // The proxy decides whether the claim holds; a refused one changes nothing on the screen.
        if (Party.ReceiveReward(reward.ID))
        {
            RefreshLocalizationFunction();
        }
    }
}
