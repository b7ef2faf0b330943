/*
 * Gives a leaderboard row whose score is a stage, shown by its name in LevelCatalogue.
 */
namespace Game.Social;

/// <summary>A row of the stage leaderboard.</summary>
public class StageRank : ServerRank
{
    private const int FirstStage = 10101;

    public int StageId { get; set; }

    public static new StageRank GetMyInfo()
    {
        var row = GetMyInfo<StageRank>();
        row.StageId = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
        return row;
    }

    public override string GetInfo()
    {
        // An id of 0 is overwritten with 10101; an id the catalogue lacks gives an empty text.
        if (StageId == 0)
        {
            StageId = FirstStage;
        }

        return LevelCatalogue.Find(StageId)?.NumberedName ?? "";
    }
}
