/*
 * Settles a clash fight in two stages. GrantRewards turns the total damage into a score and a
 * bonus, opens the result screen and hands the score to the war. Closing that screen requests the
 * standings, and OnBlocInfo ends the settlement: Done after an answer, GiveUp without one.
 */
namespace Game.Modes.BlocWar;

/// <summary>The faction clash: the result, fresh standings from the server, then back to the clash.</summary>
[Settles(GameConstants.LEVEL_TYPE_BlocWar)]
public sealed class EpisodeSettlementBlocWar : EpisodeSettlementScored
{
    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    protected override int Period => War.ActivityID;

    [LevelStrip(GameConstants.LEVEL_TYPE_BlocWar)]
    internal static LevelStrip Describe(LevelTableData level) => new(level.Name, LevelStrip.BarKind.Damage);

    protected override void GrantRewards()
    {
        var damage = RocketInstanceAwardCalculate.GetInstance().totleDamage;
        var (score, bonus) = War.CalcScore(damage);
        // IsRecord and OldProgress are read before BattleResult receives the score, so they
        // describe the state before this fight. Equalling the highest score is no record.
        Views.Open<UIBlocWarResultView>(new UIBlocWarResultModel(damage, score, bonus, War.Team.Count)
        {
            IsRecord = score > War.Data.HighestScore,
            OldProgress = War.Progress(BlocWarLadder.Personal),
            OnCloseCB = () => War.ReqBlocInfo(OnBlocInfo),
        });
        War.BattleResult(score);
        RocketInstanceAwardCalculate.GetInstance().Finish();
    }

    private void OnBlocInfo(bool isAnswered)
    {
        Views.Close<UIBlocWarBattleView>();
        if (!isAnswered)
        {
            GiveUp();
            return;
        }

        BlocWarProxy.ReturnToWar();
        Done();
    }
}
