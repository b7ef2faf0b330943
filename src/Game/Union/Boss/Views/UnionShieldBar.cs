namespace Game.Union;

/// <summary>A boss's name, and how many of its shields the union has yet to break.</summary>
public sealed class UnionShieldBar : Image
{
    private UnionShieldBarComponents Parts => field ??= UnionShieldBarComponents.Bind(this);

    public void Show(UnionBossInfoTable boss, long left)
    {
        Parts.BossName.Key = boss.Name;
        Parts.Bar.Value = (float)left / boss.Shield;
        Parts.Left.Text = $"{left}/{boss.Shield}";
    }
}
