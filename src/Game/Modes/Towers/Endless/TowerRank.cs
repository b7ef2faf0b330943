namespace Game.Modes.Towers;

/// <summary>A row of the endless tower's leaderboard.</summary>
public sealed class TowerRank : ServerRank
{
    public int TowerStage { get; set; }

    public override string GetInfo() => Localization.Format("排行榜文字key07", TowerStage);
}
