/*
 * Tabulates, for each level type keyed in `All`, the taps that lead into the fight, what the level
 * strip then shows, and the way back after a win or a loss. ModeSettlementTests looks a row up by
 * type, runs `Prepare`, follows `WayIn`, and reads `Earned` and `Keys` before and after the
 * judgement. A way is split at its spaces, so no widget path may contain one. `Gate` and `Raid`
 * build the rows of modes that share a route, and a `with` expression replaces what differs.
 */
using Game.Debug;
using Game.Events.Activities;
using Game.Events.Fair;
using Game.Modes.BlocWar;
using Game.Modes.DestroyBuilding;
using Game.Modes.Dungeons;
using Game.Modes.Manor;
using Game.Modes.Towers;
using Game.Modes.Urban;
using Game.Union;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A level type as a player meets it. A way is a row of widgets to tap; it ends on the one that must then be shown.</summary>
/// <param name="WayIn">From the street into the fight, up to the panel that covers the lower screen.</param>
/// <param name="Strip">The parts of the level strip that show.</param>
public sealed record ModeLevel(int Type, string WayIn, string Strip, string AfterWin, string AfterLoss)
{
    /// <summary>Stands in a way for a cell of the chapter's map, which is no widget.</summary>
    public const string Patrol = "(patrol)";

    /// <summary>
    /// More than an expected text: `Decide` in ModeSettlementTests looks for the word Damage in a
    /// strip and, if it is there, waits for a broken stage before it settles the fight. The words
    /// must keep the order of `StripParts`, because the shown parts are joined in that order and
    /// compared as one string.
    /// </summary>
    private const string DamageStrip = "Name Damage Score Clock";
    /// <summary>
    /// `Follow` taps a widget named BG at a fixed point beside the window instead of at its centre,
    /// so the last part of this path decides where the tap lands.
    /// </summary>
    private const string Reward = "UIInfoDropRewardView/BG";
    private const string Defeat = "UIChallengeFailedView/Close";
    private const string Choice = "UIDungeonChooseView/Enter";
    private const string Dungeon = "UIDungeonRunningView/Title";
    /// <summary>
    /// Closes a way into the fight, so it is waited for but not tapped.
    /// </summary>
    private const string Team = "Team/Place0";
    private const string Street = "UIMainView";

    /// <summary>
    /// `ToDictionary` throws on a repeated key, so a type can have one row only. The theories draw
    /// their cases from these keys: a new row is at once played for both outcomes, for both paces
    /// of tapping and, if `Earned` is set, for the interruptions too.
    /// </summary>
    public static Dictionary<int, ModeLevel> All { get; } = new ModeLevel[]
    {
        Gate(LEVEL_TYPE_DIAMOND, "Name TimeBar Detail Clock", CURRENCY_TYPE_DIAMOND),
        Gate(LEVEL_TYPE_GOLDCOIN, "Name TimeBar Score Clock", CURRENCY_TYPE_GOLD),
        Gate(LEVEL_TYPE_FORK, "Name TimeBar Detail Clock", CURRENCY_TYPE_REMAINS),
        Gate(LEVEL_TYPE_ROKECT, DamageStrip, CURRENCY_TYPE_PECULIARITY) with
        {
            AfterWin = $"UIRocketInstanceAwardDispalyView/Confirm {Choice}",
            AfterLoss = Street,
            Freezes = (true, false),
        },
        new(LEVEL_TYPE_DESTROYBUILDING, "TabBigMap UIDestroyBuildingEntryView/Enter EnterBtn UIActivityRunningView", DamageStrip,
            "UIDestroyBuildingResultView/Confirm UIDestroyBuildingView/EnterBtn", "UIDestroyBuildingResultView/Confirm EnterBtn")
        {
            Earned = () => DestroyBuildingSystem.GetInstance().GetHighestDamage(),
            Freezes = (true, true),
            IsScored = true,
        },
        new(LEVEL_TYPE_ASSAULTSLIME,
            $"TabDungeon Gate7/Enter {Choice} Cards/100 UIAssaultDungeonChooseRoleView/Enter UIAssaultDungeonChooseTagInitView/Confirm "
                + $"Step1/Tag0 UIAssaultDungeonChooseTagView/Enter {Dungeon}",
            "", "Step2/Tag0", $"UIAssaultDungeonResultView/BG {Choice}")
        {
            Earned = () => (long)Math.Max(0, AssaultDungeonProxy.GetInstance().GetCompletedProgressID()),
            Freezes = (true, false),
        },
        new(LEVEL_TYPE_TOWER, $"TabBigMap UITowerEntryView/Enter UITowerMainView/Enter Fight {Team}", "Name TimeBar Detail Clock",
            $"{Reward} UITowerMainView/Close {Street}", $"{Defeat} UITowerMainView/Close {Street}")
        {
            Prepare = () =>
            {
                // The way into the tower has no Cards step like the one of the endless dungeon, so
                // role 100 is toggled here, before the first tap.
                TowerProxy.GetInstance().ToggleRole(100);
                TowerProxy.GetInstance().IsFirstEntryTower = false;
            },
            Earned = Balance(CURRENCY_TYPE_DIAMOND),
            Freezes = (true, true),
        },
        new(LEVEL_TYPE_ENDLESS_DUNGEON,
            $"TabBigMap UIEndlessDungonEntryView/Enter UIEndlessDungeonMainView/Enter Cards/100 "
                + $"UIEndlessDungeonChooseRoleView/Enter {Team}",
            "Name Detail Clock", $"{Reward} UIEndlessDungeonMainView/Close {Street}", $"{Defeat} UIEndlessDungeonMainView/Close {Street}")
        {
            Earned = Balance(CURRENCY_TYPE_ZOMBIE_VENOM),

            // The cellar's own screen, which a loss opens at once, holds the fight.
            Freezes = (false, true),
        },
        new(LEVEL_TYPE_CITYWAR, $"TabBigMap UICityWarEntryView/Enter Chapter101 Start Go {Patrol} Use Cards/100 Enter {Team}", "Name",
            "UICityWarMainView/Roles", $"{Defeat} UICityWarMainView/Roles")
        {
            Earned = () => (long)BeatenPatrols(),
            Home = GAME_STATE_CITYWAR,
        },
        new(LEVEL_TYPE_MANOR,
            $"TabBigMap UIManorEntryView/Enter Ladder Challenge Cards/100 UIManorChooseRoleView/Enter {Team}", "Name Clock",
            $"{Reward} UIManorMainView/Ladder", "UIManorMainView/Ladder")
        {
            Prepare = () =>
            {
                // Who may sweep the ladder does not fight it.
                GlobalBuffProxy.GetInstance().RemoveBuff(GlobalBuffType.ManorVip_Sweep);
                ManorProxy.CurrentStorageHelper.ClearAction();
            },
            Earned = Balance(CURRENCY_TYPE_MANOR_MONOPOLY_COIN),
            Home = GAME_STATE_MANOR,
        },
        new(LEVEL_TYPE_ACTIVITY_THEME,
            "UIActivityThemeEntryView/Face UIActivityThemeGateView/Enter UIActivityThemeGuideView/Confirm UIActivityThemeMainView",
            "Name Progress", "UIActivityThemeMainView", $"{Defeat} UILevelMsgView/Boss")
        {
            Earned = () => (long)ActivityThemeProxy.CurrentStorageHelper.CurrentEpisodeID,
            Home = GAME_STATE_ACTIVITY_THEME,
        },
        new(LEVEL_TYPE_ANNIHILATION, $"UILevelMsgView/NextLand {Dungeon}", "",
            "UIDungeonRunningView/Next UIWorldSettlementView/Continue UIWorldMapView", Street)
        {
            Prepare = LoopTheEndOfALand,
            Freezes = (true, false),
        },
        new(LEVEL_TYPE_CONSTELLATION_TOWER, $"TabBigMap UIConstellationTowerEntryView/Enter Level1/Challenge Cards/101 Save {Team}",
            "Name TimeBar Detail Clock", "UIConstellationTowerResultView/Leave Level1/Sweep",
            "UIConstellationTowerResultView/Leave Level1/Challenge")
        {
            Prepare = () => RoleProxy.GetInstance().AddOneRole(101, notify: false),
            Earned = () => CURRENCY_TYPE_GODWEAPON_GROUP.Values.Sum(Wallet.GetNumber),
            Freezes = (true, true),
        },
        Raid(LEVEL_TYPE_BlocWar, "TabBigMap UIBlocWarEntryView/Enter Confirm EnterBtn",
            "UIBlocWarResultView/Confirm UIBlocWarMainView") with
        {
            Earned = Balance(CURRENCY_TYPE_BLOCWAR_EXP_COIN),
            Keys = () => BlocWarProxy.GetInstance().GetRoleHp(100),
        },
        Raid(LEVEL_TYPE_UnionBoss, "TabCastle FloorUnion QuickJoin UIUnionMainView/Boss UIUnionBossView/Attack",
            "UIUnionBossResultView/Confirm UIUnionBossView/Attack") with { Earned = Balance(UnionTechProxy.COST_ITEM_ID) },
        new(LEVEL_TYPE_ACTIVITY, $"UIActivityPlayView/Key {Team}", "Name TimeBar Detail Clock",
            "UIActivityLevelAwardDisplayView/Ok UIActivityPlayView/Key",
            $"{Defeat} UIActivityPlayView/Key")
        {
            Prepare = () => UIManager.GetInstance().Open<UIActivityPlayView>(
                new UIActivityModel(ActivitySystem.GetInstance().StartNow(ActivityIds.Parade))),
            Earned = Balance(CURRENCY_TYPE_SCORE_IN_ACTIVITY),
        },
        new(LEVEL_TYPE_GM_SKILL, $"UIGMSkillView/Enter UIGMSkillView/Close {Dungeon}", "", Street, Street)
        {
            Prepare = () => UIManager.GetInstance().Open<UIGMSkillView>(),
        },
    }.ToDictionary(mode => mode.Type);

    /// <summary>
    /// Runs in `Enter` after the open windows are closed and the gold is spent, but before the
    /// street's episode and the strength are noted. What it changes, such as the lent role 101 or
    /// the looped episode, therefore belongs to the state that the tests later compare with.
    /// </summary>
    public Action? Prepare { get; init; }

    /// <summary>What a win adds to; null when it pays nothing.</summary>
    public Func<OperationData>? Earned { get; init; }

    /// <summary>What a paid run takes one of.</summary>
    public Func<int>? Keys { get; init; }

    /// <summary>A lost fight pays by its damage like a won one.</summary>
    public bool IsScored { get; init; }

    /// <summary>
    /// Whether the units stand still right after the judgement, before the first tap on the way
    /// back. The test compares for equality, so the default of (false, false) is a demand as well:
    /// at least one unit must still have a figure whose speed is not 0.
    /// </summary>
    public (bool OnWin, bool OnLoss) Freezes { get; init; }

    /// <summary>The game state that the way back ends in.</summary>
    public int Home { get; init; } = GAME_STATE_LEVEL;

    /// <summary>
    /// Returns a delegate, not a number, because the tests compare a reading from before the fight
    /// with later ones, some of them after a restart. A balance taken while the table is built
    /// would be the same on both sides.
    /// </summary>
    private static Func<OperationData> Balance(int currency) => () => Wallet.GetBalance(currency);

    /// <summary>
    /// The type serves twice: as the number in the widget path, where a type of 7 would give
    /// Gate7/Enter, and as the key of the `DungeonType` row that `Keys` reads. A win must lower
    /// that number by one, while a loss must leave it alone. `Freezes` stays at (false, false)
    /// unless the caller replaces it.
    /// </summary>
    private static ModeLevel Gate(int type, string strip, int currency) =>
        new(type, $"TabDungeon Gate{type}/Enter {Choice} {Dungeon}", strip, $"UIInfoRewardView/Confirm {Choice}", $"{Defeat} {Choice}")
        {
            Earned = Balance(currency),
            Keys = () => Rows<DungeonType>.Get(type).Keys,
        };

    /// <summary>
    /// Both outcomes share one way back, and `IsScored` makes the tests expect payment after a loss
    /// too. It also makes `Decide` post the success itself, as a timeout, instead of felling
    /// defenders. `Earned` is left null here, so a caller that omits it declares a raid that pays
    /// nothing.
    /// </summary>
    private static ModeLevel Raid(int type, string toPicker, string back) =>
        new(type, $"{toPicker} Cards/100 Save {Team}", DamageStrip, back, back) { IsScored = true, Freezes = (false, true) };

    /// <summary>
    /// Progress is the number of ChooseBuff items plus one while `BeatenItemID` is not 0: two such
    /// items and a set ID give 3, without the ID 2. The tests want a win to raise this sum by
    /// exactly one, and want it still raised by one after a restart, when the beaten patrol has
    /// left the map.
    /// </summary>
    private static int BeatenPatrols()
    {
        var run = UrbanActivatingChapterProxy.GetInstance().Data;
        return run.Items.Values().Count(item => item.Type == UrbanItemLogicType.ChooseBuff) + (run.BeatenItemID == 0 ? 0 : 1);
    }

    /// <summary>
    /// Puts the player on the looped last episode, where the way in can begin with the tap on
    /// NextLand. Both `LevelData` fields are set before the message goes out, since its argument is
    /// read back through `LevelHelper`. `Enter` reads the same property right after `Prepare`, so
    /// this episode also becomes the street of the test.
    /// </summary>
    private static void LoopTheEndOfALand()
    {
        const int lastOfThirdLand = 10220;
        LevelData.GetInstance().CurrentEpisodeIDOfMainType = lastOfThirdLand;
        LevelData.GetInstance().CurrentEpisodeMode = LEVEL_MODEL_LOOP;
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
    }
}
