/*
 * Runs one fight and turns its damage into a score. SetRoles starts a DamageRun, held in _run, and
 * enters the battle view. Then either Exit leaves with nothing booked, or BattleResult ends the
 * run, books score, coins, drops and the heroes' use, and saves. BattleResult still reads the team
 * and the stage from _run after disposing of it, so the field is not cleared there.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

/// <summary>One fight of a bloc war, whose damage becomes a score for the player and their faction.</summary>
public sealed class BlocWarBattle : SingletonObject<BlocWarBattle>, IChangeUser
{
    private const int LevelConfig = 459;
    private const int BossAddAttSkillID = 18010101;

    private DamageRun? _run;

    public IReadOnlyList<int> Team => _run?.Team.RoleIDs ?? [];

    public bool IsFighting => _run is { IsFighting: true };

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    /// <summary>
    /// The IDs are compared as text; a role without table data gives null, which matches nothing.
    /// </summary>
    public static bool IsFavoured(int roleID) =>
        RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.collectionID == $"{War.GetCollectonUpGroup()}";

    /// <summary>The share that the heroes of the favoured constellation add to the score, by their stars.</summary>
    public static float ConstellationBonus(IEnumerable<int> team) => team.Where(IsFavoured).Sum(roleID =>
        TableDatas.TryGetRow("factionclash_zodiacbouns", RoleProxy.GetInstance().GetRolePormotionLevel(roleID), out var row)
            ? row.Float("Effect") : 0);

    /// <summary>
    /// The logarithm of the damage, at least 0, is multiplied by the team's size and by both
    /// bonuses in turn; adding 0.5 before the floor rounds to the nearest whole. A log of 10, 5
    /// heroes, a constellation bonus of 0.2 and a faction bonus of 0.1 give 10 * 5 * 1.2 * 1.1 =
    /// 66. An empty team scores 0.
    /// </summary>
    public static int CalcScore(OperationData damage, IReadOnlyList<int> team) => (int)MathF.Floor(
        ((1 + BlocWarDevelopment.ScoreBonus(War.OwnFaction)) * ((1 + ConstellationBonus(team)) * Math.Max(0, damage.Log) * team.Count))
            + 0.5f);

    public static void ReturnToWar()
    {
        UIManager.GetInstance().Open<UIBigMapView>();
        UIManager.GetInstance().Open<UIBlocWarMainView>();
    }

    public void ChangeUser() => _run?.Dispose();

    public void SetRoles(IReadOnlyList<int> roles)
    {
        // A run still held is disposed of before another takes its place.
        _run?.Dispose();
        _run = new DamageRun(LEVEL_TYPE_BlocWar, BaseConfig.Int(LevelConfig), roles)
        {
            Boss = (TableDatas.GetRows("factionclash_bossmultiHP").Select(ReadStage), BossAddAttSkillID, SystemEnum.BlocWar),
            RefreshBonus = SystemsManager.GetInstance().blocWarBuffSystem.Refresh,
        };
        _run.Enter<UIBlocWarBattleView>(index => MSG_BlocWarRoleDead.Post(index));
    }

    /// <summary>Leaves without a score, which costs no hero a fight.</summary>
    public void Exit()
    {
        _run?.Exit<UIBlocWarBattleView>();
        ReturnToWar();
    }

    /// <summary>Ends the fight and books it whole; the report follows by itself.</summary>
    public UIBlocWarResultModel BattleResult(Action onClose)
    {
        var (damage, saved, wallet) = (RocketInstanceAwardCalculate.GetInstance().totleDamage, War.Data, CoinProxy.GetInstance());
        var score = CalcScore(damage, Team);
        // Made before HighestScore is raised below, since the record is judged against the old
        // best. Equalling it is no record.
        var result = new UIBlocWarResultModel(damage, score, Team, isRecord: score > saved.HighestScore, onClose);
        _run?.Dispose();
        foreach (var roleID in Team)
        {
            BlocWarEntries.Spend(roleID);
        }

        (saved.HighestScore, saved.TotalScore) = (Math.Max(score, saved.HighestScore), saved.TotalScore + score);
        // Raised before the event is sent, so that the day's count includes this fight.
        saved.DayBattleTimes++;
        wallet.Gain(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN, Team.Count, CurrencyObtainPass.阵营活动);
        DropSystem.GetInstance().DropByResult(result.Contents, CurrencyObtainPass.阵营活动);
        // The level is the stage's ID less one: stage 4 sends 3, and no stage counts as 1 and
        // sends 0.
        BIEventHelper.SendBlocWarBattleResult(result, level: (_run?.Stage?.id ?? 1) - 1);
        War.SendBattleResultToServer();
        // Comes last, so that score, coins, drops and the heroes' use are all booked before the
        // save.
        RTSManager.GetInstance().SaveToServer();
        return result;
    }

    private static RocketInstanceAwardTableData ReadStage(TableDatas.RowHandle row) =>
        new(row.IntID, OperationData.Create(row.Float("HPStage"), row.Int("HPStagePower")))
        {
            level = row.IntID,
            bossSize = row.Float("BossSize"),
            skillLv = row.Int("SkillLv"),
        };
}
