/*
 * Holds one player's stage and round, and words them through EndlessDungeonHelper: stage 4 with
 * round 7 reads layer 5, wave 7, unless layer 4 is the last.
 */
namespace Game.Modes.Dungeons;

/// <summary>A row of the endless dungeon's leaderboard.</summary>
public sealed class DungeonRank : ServerRank
{
    public int DungeonStage { get; set; }

    public int Round { get; set; }

    public override string GetInfo()
    {
        var layer = EndlessDungeonHelper.TranslateCompletedLayerToShow(DungeonStage, Round);
        return Localization.Format("地牢排行榜排名条件", layer, EndlessDungeonHelper.TranslateCompletedWaveToShow(DungeonStage, Round));
    }
}
