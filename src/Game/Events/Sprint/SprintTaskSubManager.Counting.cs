/*
 * Feeds the sprint ladder from game messages. SprintProxy.Init calls Init, which ties the handlers
 * to the user's scope; they translate prop kinds and currencies into an ActivityType and pass the
 * amount to ModifyTaskProgress. Won main levels take their own path, because they raise the score
 * to the level's number instead of adding to it. Only sprints in CurrentDataDic are touched, so
 * one that has stopped keeps its score.
 */
using static Game.Config.GameConstants;
using ActivityType = Game.Events.Sprint.SprintTimeProxy.ActivityType;

namespace Game.Events.Sprint;

// Turns summons, spending and won levels into the scores of the running sprints.
public static partial class SprintTaskSubManager
{
    private const int RelicDust = 1011;
    private const int TraitPoints = 1012;
    private const int SilverStars = 1024;

    public static void Init()
    {
        MSG_ADD_PROPS_Summon.Listen(SingletonManager.UserScope, OnAddProps);
        MSG_COIN_CHANGED.Listen(SingletonManager.UserScope, OnModifyCoin);
        MSG_EPISODE_JUDGE.Listen(SingletonManager.UserScope, OnLevelStageUpdate_LevelMsg);
    }

    /// <summary>Adds to every running sprint of a type.</summary>
    public static void ModifyTaskProgress(ActivityType type, OperationData count)
    {
        // Zero and negative amounts stop here, so they neither alter a score nor cause an upload.
        if (!count.GreaterThanZero)
        {
            return;
        }

        foreach (var sprint in Running(type))
        {
            if (sprint.HasBigScore)
            {
                sprint.Task.TaskProgress1 = (sprint.Score + count).Round().ToRTSOperationData();
            }
            else
            {
                sprint.Task.TaskProgress += (long)count.Round();
            }

            // Must follow the write, because RefreshServerScore checks the stored score against
            // the rank target and sends it as the total. With a target of 100, going from 90 to
            // 105 is uploaded at once.
            SprintProxy.GetInstance().RefreshServerScore(sprint, count);
        }
    }

    private static void OnAddProps(int propType, int count) => ModifyTaskProgress(propType switch
    {
        PROP_TYPE_EQUIPMENT => ActivityType.Equipment,
        PROP_TYPE_PARTNER => ActivityType.Partner,
        PROP_TYPE_SKILL => ActivityType.Skill,
        _ => ActivityType.None,
    }, (long)count);

    private static void OnModifyCoin(int currency, object balance, MonitorOperation operation, object change, CurrencyObtainPass pass)
    {
        if (operation == MonitorOperation.Minus && currency is RelicDust or TraitPoints or SilverStars)
        {
            var type = currency == RelicDust ? ActivityType.Remmant : currency == TraitPoints ? ActivityType.Purchase : ActivityType.Gem;
            ModifyTaskProgress(type, change is long whole ? whole : (OperationData)change);
        }
    }

    private static void OnLevelStageUpdate_LevelMsg(int levelID, int judge)
    {
        if (judge != LEVEL_ARE_JUDGE_SUCCESS || LevelCatalogue.Find(levelID)?.levelType != LEVEL_TYPE_MAIN)
        {
            return;
        }

        // StartActivity begins a level sprint at MaxEpisodeIDOfMainType - 1. If that is 19,
        // winning 19 again is ignored and winning 20 counts.
        foreach (var sprint in Running(ActivityType.Level).Where(sprint => levelID > sprint.Task.TaskProgress))
        {
            sprint.Task.TaskProgress = levelID;
            SprintProxy.GetInstance().RefreshServerScore(sprint, (long)levelID);
        }
    }

    private static IEnumerable<RTSSprintData> Running(ActivityType type) =>
        SprintProxy.GetInstance().CurrentDataDic.Values.Where(sprint => sprint.Type == type);
}
