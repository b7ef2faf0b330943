namespace Game.Modes.Towers;

/// <summary>Everybody by the layer of the endless tower reached.</summary>
public sealed class TowerRankBoard() : RankBoard<TowerRank>(RankType.TOWER, "towerrank");
