/*
 * Fits the shared level map to the stomp event by supplying its currencies, title, start condition
 * and stops. Once loaded, it adds an upgrade button whose dot follows the shelter proxy. Starting
 * a level goes through a cut scene, whose callback posts the messages that lead into play.
 */
using Game.Events.PurchaseEvents;
using static Game.Config.GameConstants;

namespace Game.Events.Stomp;

/// <summary>The level map of the stomp game, with the way to the shelter's upgrades.</summary>
public sealed class UIMonsterStompSelectView : PurchaseEventSelectView
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;

    protected override int[] Currencies =>
        [CURRENCY_TYPE_BLUE_DIAMOND, Event.Terms.Points, Event.Terms.Coin, CURRENCY_TYPE_MONSTER_STOMP_HOME_EXP];

    protected override string TitleKey => "Dravelo地图标题";

    protected override bool CanStart => Event.IsRunning;

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        Ui.Upgrade.Active = true;
        Ui.Upgrade.Clicked.Add(() => UIManager.GetInstance().Open<UIMonsterStompUpgradeView>());
        Ui.UpgradeDot.Watch(() => PurchaseEventMonsterStompProxy.GetInstance().CanUpgradeShelter);
    }

    /// <summary>
    /// Returns a changed copy and leaves the given stop as it was. Only the player's current level
    /// gets a drop; the others get 0.
    /// </summary>
    protected override LevelStop Describe(LevelStop stop) => stop with
    {
        IsHard = Rows<MonsterStompConfig.LevelItem>.Get(stop.Level).HardLevel != 0,
        DropID = stop.Level == Event.LevelProgressProxy.CurrentLevelID ? DropOf(stop) : 0,
    };

    protected override void ShowHelp() => UIManager.GetInstance().Open<UIMonsterStompHelperView>();

    protected override void Start()
    {
        if (!CanStart)
        {
            UICommonTools.ShowTips("活动结束提示文本");
            return;
        }

        var level = Event.LevelProgressProxy.CurrentLevelID;
        // The level is read before the cut scene opens, so the callback posts this number even if
        // the progress moves meanwhile.
        UIManager.GetInstance().Open<UICutSceneView>(new UICutSceneModel(() =>
        {
            MSG_GAMESTATE_TRANS_2_MONSTER_STOMP.Post(level);
            MSG_MONSTER_STOMP_PLAY.Post();
        }));
    }
}
