namespace Game.Growth;

/// <summary>The boss that was left standing, with the share of its health.</summary>
public sealed record StandingBoss(int TableID, float Health)
{
    public string Name => Localization.Format(Row.NameKey);

    public string? Figure => UnitLook.Find(Row.ResourcesName)?.FigureName;

    /// <summary>Never 0, which would read as a win.</summary>
    public int Percent => Math.Max(1, (int)MathF.Round(100 * Health));

    private SpriteRow Row => Rows<SpriteRow>.Get(TableID);
}
