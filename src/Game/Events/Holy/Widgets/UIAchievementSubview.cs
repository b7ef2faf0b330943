/*
 * Draws the summon's score, its progress bar and one stop per checkpoint, all read from the
 * current HolyDraw. OnScoreChanged redraws everything; a tap on a prize leads to Claim, which
 * ignores, previews or grants it, and a grant redraws the track.
 */
namespace Game.Events.Holy;

/// <summary>The summon's score track: a tap claims a checkpoint that is reached, and previews any other.</summary>
public sealed class UIAchievementSubview : Image
{
    private const float SlideSeconds = 0.5f;

    private static HolyDraw Summon => HolyRuntime.Current.draw;

    private UIAchievementSubviewComponents Parts => field ??= UIAchievementSubviewComponents.Bind(this);

    public void OnScoreChanged(bool tween)
    {
        Parts.Score.Text = $"{HolyDraw.Score}";
        // Ends a slide still under way, so that two tweens do not pull the bar to different
        // values.
        Parts.Progress.KillTweens();
        Tween.Value(Parts.Progress.Value, Summon.TrackShare, tween ? SlideSeconds : 0, Parts.Progress.SetSilently)
            .WithTarget(Parts.Progress).Unscaled();
        Parts.Stops.Show([.. Summon.table.checkpoints.Index()], (stop, entry) =>
        {
            stop.Root.Name = $"Stop{entry.Index}";
            stop.Needed.Text = $"{entry.Item.Integral}";
            // The first item of the possible drop stands for the whole prize.
            stop.Prize.Show(DropSystem.GetInstance().GetPossibleDrop(entry.Item.DropID).Items[0]);
            stop.Prize.IsClaimed = Summon.IsClaimed(entry.Index);
            // The dot marks a prize that is reached but still waiting to be claimed.
            stop.Dot.ActiveValue = Summon.IsReach(entry.Index) && !stop.Prize.IsClaimed;
            stop.Prize.Clicked.Set(() => Claim(entry.Index, stop.Prize.Position));
        });
    }

    private void Claim(int index, Vector2 point)
    {
        if (Summon.IsClaimed(index))
        {
            return;
        }

        if (!Summon.IsReach(index))
        {
            var dropID = Summon.table.checkpoints[index].DropID;
            UITipsHelper.DisplayTips(UITipsType.DropBag_Posible, dropID, "奖励预览奖励标题文字", point);
            return;
        }

        UICommonTools.ShowRewards(Summon.Claim(index));
        BIEventHelper.SendHolyDrawScore(index);
        // The claim has changed the record, so the stops are drawn again to show the prize as
        // claimed.
        OnScoreChanged(tween: true);
    }
}
