/*
 * Takes a constellation level from its start to its result and keeps the tower proxy in step. Init
 * tells the proxy which level began, which sets the tower type and damage factor that later steps
 * read, and Release resets both. A win records the level and makes its drop at once, then shows
 * the result after a second; a loss shows it immediately, without rewards.
 */
namespace Game.Modes.Towers;

/// <summary>The constellation tower: a result window, then the next fight or back to the tower.</summary>
[Settles(GameConstants.LEVEL_TYPE_CONSTELLATION_TOWER)]
public sealed class EpisodeSettlementConstellationTower : EpisodeSettlementCommon
{
    private const int VictoryMilliseconds = 1000;

    protected override bool PausesOnSuccess => true;

    protected override bool PausesOnFail => true;

    private static ConstellationTowerProxy Tower => ConstellationTowerProxy.GetInstance();

    public override void Init(Episode episode)
    {
        base.Init(episode);
        Tower.OnLevelBegin(Level.levelID);
        Views.Open<UIConstellationTowerRunningView>();
    }

    // However the level is left, the lineup's damage must not follow the hero into the street.
    public override void Release()
    {
        base.Release();
        Tower.EndBattle();
        Views.Close<UIConstellationTowerRunningView>();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // Done before the delay, so the win is recorded even if the result window is never
        // reached.
        var rewards = ClearLevel();
        AfterShow(VictoryMilliseconds, () => ShowResult(rewards));
        Report(isWon: true);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        ShowResult(null);
        Report(isWon: false);
    }

    // A level pays for the first win alone.
    private DropResult ClearLevel()
    {
        // A replayed level is no longer the current one, and once all are won the current id is
        // -1, so neither pays.
        if (Level.levelID != Tower.GetCurrentLevelId(Tower.seletedType))
        {
            return new DropResult();
        }

        // Moves the current level on to the next, so the check above has to come first.
        Tower.ChangeCurrentLevelId(Level.levelID);
        return DropSystem.GetInstance().Drop(Tower.GetDropId(Level.levelID), CurrencyObtainPass.星座爬塔);
    }

    private void ShowResult(DropResult? rewards) =>
        Views.Open<UIConstellationTowerResultView>(new UIConstellationTowerFightModel(rewards) { OnCloseCB = Done, IsShowButtons = true });

    /// <summary>
    /// Reads the tower type and factor from the proxy, so it must run before Release sets them back
    /// to 0 and 1.
    /// </summary>
    private void Report(bool isWon) => BIEventHelper.SendEvent(
        "Cchallenge",
        ("ChallengeType", $"{Tower.seletedType}"),
        ("ChallengeLevel", $"{Level.levelID}"),
        ("RoleNum", $"{Tower.GetRoleIds(Tower.seletedType).Count}"),
        ("RoleAdd", Tower.GetCurrentIncreased().ToString()),
        ("Result", isWon ? "1" : "2"));
}
