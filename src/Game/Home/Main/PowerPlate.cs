namespace Game.Home;

/// <summary>The combat power, counting up as it changes, and the way to the list of attributes.</summary>
public sealed class PowerPlate : Image
{
    private OperationData _shown;

    /// <summary>Shows the way to the next title, for which there is room until the line-up takes its place.</summary>
    public bool ShowsGoal { get; set; }

    private static OperationData Power => Player.GetInstance().GetCurrentFCV();

    private PowerPlateComponents Parts => field ??= PowerPlateComponents.Bind(this);

    public void ShowAtOnce() => Show(Power);

    public void CountToPresent()
    {
        if (_shown != Power)
        {
            Count(_shown, Power);
        }
    }

    protected override void OnBuilt() => Parts.Attributes.Clicked.Add(UIPlayerAttributeMsgView.Show);

    private void Count(OperationData from, OperationData to)
    {
        Parts.Power.KillTweens();
        Tween.Value(0, 1, Theme.NumberOf("count-seconds"), share => Show(from + (to - from) * share))
            .WithTarget(Parts.Power).Unscaled().OnComplete(() => Show(to));
        if (to > from)
        {
            Parts.Icon.Bump(1.2f);
        }
    }

    private void Show(OperationData power)
    {
        _shown = power;
        Parts.Power.Text = power.Round().ToString();
        var goal = ShowsGoal ? TitleSystem.GetInstance().tableDatas.tableDatas.FirstOrDefault(title => title.fcv >= power) : null;
        Parts.Goal.Active = goal != null;
        if (goal != null)
        {
            Parts.GoalName.Text = Localization.Format("home_next_title", Localization.Format(goal.nameKey));
            Parts.GoalPower.Text = goal.fcv.ToString();
            Parts.GoalBar.Value = (power / goal.fcv).ToClip();
        }
    }
}
