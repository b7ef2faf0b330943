/*
 * Subscribes three handlers under the given owner and turns their messages into sprint scores.
 * Running picks the sprints of the matching type from CurrentDataDic, so a sprint outside that
 * dictionary gains nothing. Summons and spending are summed in Add, while a won main level
 * replaces the stored one. Either way the new score is written before SprintRankBoard.Upload is
 * called.
 */
using static Game.Config.GameConstants;

namespace Game.Events.Sprint;

/// <summary>Turns summons, spending and won levels into the scores of the running sprints.</summary>
public static class SprintCounting
{
    private const int RelicDust = 1011;
    private const int TraitPoints = 1012;
    private const int SilverStars = 1024;

    public static void Listen(Scope owner)
    {
        MSG_ADD_PROPS_Summon.Listen(owner, OnAddProps);
        MSG_COIN_CHANGED.Listen(owner, OnModifyCoin);
        MSG_EPISODE_JUDGE.Listen(owner, OnLevelJudged);
    }

    private static void OnAddProps(int propType, int count) => Add(propType switch
    {
        PROP_TYPE_EQUIPMENT => SprintType.Equipment,
        PROP_TYPE_PARTNER => SprintType.Partner,
        PROP_TYPE_SKILL => SprintType.Skill,
        _ => SprintType.None,
    }, (long)count);

    private static void OnModifyCoin(int currency, object balance, MonitorOperation operation, object change, CurrencyObtainPass pass)
    {
        if (operation == MonitorOperation.Minus && currency is RelicDust or TraitPoints or SilverStars)
        {
            var type = currency == RelicDust ? SprintType.Remmant : currency == TraitPoints ? SprintType.Purchase : SprintType.Gem;
            // The change arrives boxed: a long converts implicitly, but anything else must already
            // be an OperationData, so a boxed int would throw.
            Add(type, change is long whole ? whole : (OperationData)change);
        }
    }

    private static void OnLevelJudged(int levelID, int judge)
    {
        if (judge != LEVEL_ARE_JUDGE_SUCCESS || LevelCatalogue.Find(levelID)?.levelType != LEVEL_TYPE_MAIN)
        {
            return;
        }

        // With 12 stored, winning 12 or 9 again changes nothing, while winning 13 is stored and
        // uploaded.
        foreach (var sprint in Running(SprintType.Level).Where(sprint => levelID > sprint.Task.TaskProgress))
        {
            sprint.Task.TaskProgress = levelID;
            SprintRankBoard.Upload(sprint, (long)levelID);
        }
    }

    private static void Add(SprintType type, OperationData amount)
    {
        foreach (var sprint in Running(type).Where(_ => amount.GreaterThanZero))
        {
            if (sprint.HasBigScore)
            {
                sprint.Task.TaskProgress1 = (sprint.Score + amount).Round().ToRTSOperationData();
            }
            else
            {
                // Only the amount needs rounding, since the stored total is already whole.
                sprint.Task.TaskProgress += (long)amount.Round();
            }

            SprintRankBoard.Upload(sprint, amount);
        }
    }

    private static IEnumerable<RTSSprintData> Running(SprintType type) =>
        SprintProxy.GetInstance().CurrentDataDic.Values.Where(sprint => sprint.Type == type);
}
