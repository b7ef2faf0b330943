namespace Game.Core;

public sealed partial class GameServer
{
    /// <summary>The units of the running level; none between levels.</summary>
    public ISpriteHelper? SpriteHelper { get; set; }

    /// <summary>The partner units on the field by slot; none until the level has brought them in.</summary>
    public PartnerSprite?[]? partners { get; set; }

    /// <summary>The numbers that behaviour trees name.</summary>
    public BTTableDataCache BTTableCache => TableCache.Get<BTTableDataCache>();

    /// <summary>The level as the units see it.</summary>
    public IBattleLevel? BattleLevel { get; set; }
}
