namespace Game.Replay;

/// <summary>One player at the top of the replay, with the health of their whole team.</summary>
public sealed class FightHealth : Widget
{
    private const float DrainSeconds = 0.25f;

    // Rounding must not take a full bar to 99%.
    private const double Slack = 1e-6;

    private double _health;

    private FightHealthComponents Parts => field ??= FightHealthComponents.Bind(this);

    public void Show(PlayerInfo team, string fillSprite)
    {
        Parts.Head.Show(team.Look);
        Parts.PlayerName.Show(team.Look);
        Parts.Power.Text = UIHelper.FormatAmount((OperationData)team.FightData);
        Parts.Bar.FillSprite = Art.Get(fillSprite);
        _health = 1;
        Lose(0);
    }

    public void Lose(double share)
    {
        _health = Math.Clamp(_health - share, 0, 1);
        Parts.Share.Text = $"{(int)((_health * 100) + Slack)}%";
        Parts.Bar.KillTweens();
        Tween.Value(Parts.Bar.Value, (float)_health, DrainSeconds, Parts.Bar.SetSilently).WithTarget(Parts.Bar).Unscaled();
    }
}
