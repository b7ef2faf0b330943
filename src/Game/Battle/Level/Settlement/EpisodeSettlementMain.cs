namespace Game.Battle;

/// <summary>The main line: a first win pays the level's reward, a defeat brings advice, and either way play goes on by itself.</summary>
[Settles(GameConstants.LEVEL_TYPE_MAIN)]
public sealed class EpisodeSettlementMain : EpisodeSettlementCommon
{
    protected override void OnEpisodeSuccesss()
    {
        base.OnEpisodeSuccesss();
        SoundManager.GetInstance().PlayOneshotSound("win");

        // Granted in the frame that counts the pass, so that no save can hold one without the other.
        var dropID = TableDatas.GetRow("level", Level.levelID).Int("FirstClearDrop");
        if (dropID > 0 && LevelReminder.GetInstance().PassCount(Level.levelID) == 1)
        {
            LevelHelper.GetInstance().FirstCleared.Raise(DropSystem.GetInstance().Drop(dropID, CurrencyObtainPass.主线任务));
        }
    }

    protected override void OnEpisodeFail()
    {
        base.OnEpisodeFail();
        SoundManager.GetInstance().PlayOneshotSound("lose");
        if (Views.IsAtMainViewScene())
        {
            ShowDefeatWindow();
        }
    }
}
