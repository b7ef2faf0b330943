namespace Game.Events.Activities;

/// <summary>What a level of the weekly activity opens, beside its piece of the ladder's rail.</summary>
public sealed class WeeklyStep : Widget
{
    private WeeklyStepComponents Parts => field ??= WeeklyStepComponents.Bind(this);

    public void Show(int level, bool isReached, Offer offer)
    {
        Parts.Reached.Active = isReached;
        Parts.Level.Text = $"{level}";
        Parts.Mark.Show(isReached ? "ui-btn-confirm" : "ui-btn-disabled");
        Parts.Offer.Show(offer);
    }
}
