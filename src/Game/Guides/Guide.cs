using Game.Modes.Mining;
using static Game.Config.GameConstants;

namespace Game.Guides;

/// <summary>A lesson and what starts it. Of several that a trigger fits, the first in the table is taken.</summary>
[Table("tutorial_triggers")]
public sealed record Guide(
    string ID,
    int FirstStepId,
    Tutorial.Trigger Trigger,
    int Param1,
    int Param2,
    int Param3,
    int TriggerScene,
    int TriggerLevel,
    int TriggerCount)
{
    // Param3: where the player must be for the guide to start.
    private const int Anywhere = 0;
    private const int OnMainScreen = 1;
    private const int InMainLevel = 2;
    private const int OnHeroPage = 1001;
    private const int OnHeroList = 1002;
    private const int InMine = 10019;

    // Param2 of a guide that starts with a task: it only helps to meet the task, or explains the weapon's red point.
    private const int ForTask = 1;
    private const int ForRedPoint = 2;

    // Param2 of a guide that starts with a task's end or on a screen: it leads to the mail.
    private const int ForMail = 3;

    private const int AnyRole = -1;
    private const int AnyLevel = -1;

    private static readonly Dictionary<int, string> SystemOfCurrency = new()
    {
        [CURRENCY_TYPE_REMAINS] = SystemIds.Remains,
        [CURRENCY_TYPE_PECULIARITY] = SystemIds.Traits,
        [CURRENCY_TYPE_GACHA_ROLE_CARD] = SystemIds.RoleCardGacha,
    };

    public bool HasRunsLeft => TriggerCount < 0 || TutorialProxy.GetInstance().GetCompletionCount(ID) < TriggerCount;

    /// <summary>Whether what it would speak of has gone, or has not come.</summary>
    public bool IsNeedless => (Trigger, Param2) switch
    {
        (Tutorial.Trigger.MISSION_START, ForTask) => IsTaskMet && TaskSystem.GetInstance().CurrentID_mainTask == Param1,
        (Tutorial.Trigger.MISSION_START, ForRedPoint) => !RoleFeatures.GetInstance().Weapon.ShowsRedpoint(),
        (Tutorial.Trigger.MISSION_COMPLETE_SOFT, _) => IsHint && !IsTaskMet,
        (Tutorial.Trigger.MISSION_COMPLETE or Tutorial.Trigger.OpenUI, ForMail) => SettingSystem.GetInstance().RedPoint_Mail() == null,
        (Tutorial.Trigger.CURRENCY_COUNT, _) => !CoinProxy.GetInstance().CanAfford(Param1, (long)Param2),
        (Tutorial.Trigger.ROLE_LEVEL, _) => !CanPromoteShownHero,
        _ => false,
    };

    /// <summary>Whether the screen that a queued guide waits for has come.</summary>
    public bool IsScreenReady => Param3 switch
    {
        OnMainScreen => Views.IsAtMainViewScene(),
        OnHeroPage => Views.PanelIsOpen<UIRoleInfoView>(),
        OnHeroList => Views.PanelIsOpen<UIRoleView>() && !Views.PanelIsOpen<UIRoleUpgradeView>(),
        InMine => !Views.PanelIsOpen<UIInfoDropRewardView>(),
        _ => true,
    };

    private static UIManager Views => UIManager.GetInstance();

    private static bool IsTaskMet => TaskSystem.GetInstance().CurrentStatus_mainTask == TaskStatusEnum.Completed;

    private static bool CanPromoteShownHero => Views.PanelIsOpen<UIRoleView>()
        && SystemsManager.GetInstance().roleSystem.CanPromote(Views.GetPanelView<UIRoleView>().CurrentSelectRoleID);

    // A hand that rests on the screen, here on a task that waits to be collected.
    private bool IsHint => Rows<TutorialStep>.Find(FirstStepId) is { ContentType: TutorialStep.Content.SOFT_TIP };

    private bool FitsGameState => Param3 switch
    {
        Anywhere => true,
        OnMainScreen or InMainLevel or OnHeroPage or OnHeroList => GameControl.GetCurrentStateId() == GAME_STATE_LEVEL,
        InMine => GameControl.GetCurrentStateId() == GAME_STATE_MINING,
        _ => false,
    };

    /// <summary>The scene is a mask of bits, all of which the guide must know.</summary>
    public bool CheckCondition(Tutorial.Trigger trigger, int param1, int param2, int scene, int sceneLevel) =>
        trigger == Trigger && Fits(param1, param2) && FitsScene(scene, sceneLevel) && HasRunsLeft && FitsGameState;

    private static bool CountsNow(int currency) => currency == CURRENCY_TYPE_ORE
        ? !MiningProxy.GetInstance().isFastMode && !Views.PanelIsOpen<UIMiningView>()
        : !SystemOfCurrency.TryGetValue(currency, out var system) || SystemManagement.IsSystemOpen(system);

    private bool FitsScene(int scene, int level) => (TriggerLevel is AnyLevel || TriggerLevel == level) && (scene & ~TriggerScene) == 0;

    private bool Fits(int param1, int param2) => Trigger switch
    {
        Tutorial.Trigger.NONE => false,
        Tutorial.Trigger.LEVEL_START => param1 == Param1 && param2 == Param2,
        Tutorial.Trigger.SYSTEM_OPEN => param1 == Param1 && !(Param1 == InMine && MiningProxy.GetInstance().isFastMode),
        Tutorial.Trigger.MISSION_COMPLETE_SOFT => param1 >= Param1 && param1 <= Param2,
        Tutorial.Trigger.CURRENCY_COUNT => param1 == Param1 && param2 >= Param2 && CountsNow(Param1),
        Tutorial.Trigger.ROLE_LEVEL => (Param1 == AnyRole || param1 == Param1) && param2 >= Param2,
        _ => param1 == Param1,
    };
}
