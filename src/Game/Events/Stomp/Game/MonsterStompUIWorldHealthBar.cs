namespace Game.Events.Stomp;

/// <summary>The hits that a raider can take before the last one, as pips over its head.</summary>
public sealed class MonsterStompUIWorldHealthBar : Widget
{
    private const int MostPips = 5;

    private MonsterStompUIWorldHealthBarComponents Parts => field ??= MonsterStompUIWorldHealthBarComponents.Bind(this);

    public void SetPoint(int value) => Parts.Points.Count = Math.Clamp(value - 1, 0, MostPips);
}
