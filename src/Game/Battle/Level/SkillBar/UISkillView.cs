/*
 * Draws the skill buttons from the model, which decides whether the main line, a theme or a replay
 * supplies the skills. Clicks are wired once on loading, while game messages are heard only as
 * long as the view is open. Most of these messages rebuild the bar through Refresh; a status
 * change touches only the buttons that show that skill. Clicks cast nothing here: they post
 * messages or open screens.
 */
using static Game.Battle.eSkillBtnStatus;

namespace Game.Battle;

/// <summary>The skill bar along the foot of the street: the auto switch, six slots and the four mystic skills.</summary>
public sealed class UISkillView : UIBaseView<UISkillComponents, UISkillModel>
{
    private const int SkillPageOfRoleTab = 1;
    private const float LockedAlpha = 0.6f;

    public IReadOnlyList<UISkill_SkillBtnView> SlotButtons { get; private set; } = [];

    public IReadOnlyList<UISkill_SkillBtnView> MysticButtons { get; private set; } = [];

    /// <summary>
    /// A replay shows the switch as on whatever is saved. Otherwise a saved "on" counts only while
    /// the switch may be used.
    /// </summary>
    public bool IsAutoOn => Model.IsStory || (Model.CanSwitchAuto && Model.AutoRelease);

    protected override UISkillModel DefaultModel => new();

    private static bool IsOnMainLine => LevelCatalogue.TypeOf(LevelHelper.GetInstance().CurrentEpisodeID) == GameConstants.LEVEL_TYPE_MAIN;

    protected override void OnLoadedFunction()
    {
        SlotButtons = Wire(Ui.Slots, OnClickSlot);
        MysticButtons = Wire(Ui.Mystic, OnClickMystic);
        Ui.Auto.Clicked.Add(SwitchAuto);
        Ui.Auto.Refused.Add(ExplainLockedSwitch);
    }

    protected override void OnOpenFunction()
    {
        // A replay may show the very skill whose cool-down was running here.
        foreach (var button in SlotButtons.Concat(MysticButtons))
        {
            button.ShowNoSkill(isLocked: true);
        }

        MSG_SKILL_STATUS_CHANGED.Listen(OpenScope, OnSkillStatusChanged);
        MSG_SKILL_AUTO_STATUS_CHANGED.Listen(OpenScope, _ => ShowAuto());
        MSG_SKILL_UNLOCK.Listen(OpenScope, _ => Refresh());
        MSG_SKILL_EQUIP.Listen(OpenScope, (_, _, _) => Refresh());
        MSG_SKILL_REPLACE.Listen(OpenScope, (_, _, _) => Refresh());
        MSG_SKILL_MYSTIC_REFRESH.Listen(OpenScope, Refresh);
        MSG_SYSTEM_OPEN.Listen(OpenScope, (_, _) => Refresh());
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private static List<UISkill_SkillBtnView> Wire(Widget group, Action<int> onClick)
    {
        var buttons = group.GetAllBelow<UISkill_SkillBtnView>(includeInactive: true);
        foreach (var (index, button) in buttons.Index())
        {
            // Each pass has its own index, so every button reports its own position. That position
            // also indexes the button lists and SlotSystemIDs, so the order must match.
            button.Clicked.Add(() => onClick(index));
        }

        return buttons;
    }

    private void Refresh()
    {
        ShowAuto();
        ShowSlots();
        // Hidden in replays and while collections are closed; a theme level also needs a mystic
        // source that is open.
        Ui.Mystic.Active = !Model.IsStory && SystemManagement.IsSystemOpen(SystemIds.Collections)
            && (!Model.IsActivityThemeLevel || Model.Mystic is { IsOpen: true });
        var spirits = BattleHooks.GetInstance().SpiritSkills.SkillList;
        foreach (var (position, button) in MysticButtons.Index())
        {
            // Positions beyond the end of the list get -1 and appear locked.
            Show(button, position < spirits.Count ? spirits[position] : -1, id => Model.Mystic?.GetSkillIcon(position, id));
        }
    }

    private void ShowSlots()
    {
        List<SkillSlot> slots = [.. Model.Slots];
        foreach (var (index, button) in SlotButtons.Index())
        {
            // A locked or missing slot gives -1. An open slot never goes below 0, so an open slot
            // holding -1 shows as empty and not as locked.
            var skillID = slots.ElementAtOrDefault(index) is { isLock: false } slot ? Math.Max(0, slot.skillId) : -1;
            Show(button, skillID, id => PropTableDatas.GetInstance().GetPropTableData(id)?.iconName);
        }
    }

    /// <param name="skillID">0 for an empty place, less for a locked one.</param>
    private void Show(UISkill_SkillBtnView button, int skillID, Func<int, string?> iconOf)
    {
        if (skillID <= 0)
        {
            button.ShowNoSkill(isLocked: skillID < 0);
            return;
        }

        button.ShowSkill(skillID, iconOf(skillID));
        // Restores a cool-down already under way, which ShowSkill knows nothing of. Replays skip
        // it, because the role here is not the one being watched.
        if (!Model.IsStory && Battlefield.Role?.skillManager?.GetSkill(skillID) is { } skill)
        {
            button.SwitchSkillBtnStatus((eSkillBtnStatus)skill.CurState, skill.TotalTime, skill.CurTime);
        }
    }

    private void ShowAuto()
    {
        Ui.Auto.Interactable = Model.CanSwitchAuto && !Model.IsStory;
        // Dimmed only when the switch is locked for the player; in a replay it cannot be pressed
        // either, but keeps full strength and shows the lock.
        Ui.Auto.Alpha = Ui.Auto.Interactable || Model.IsStory ? 1 : LockedAlpha;
        Ui.Auto.Means(IsAutoOn);
        Ui.Auto.Show(IsAutoOn ? "ui-btn-confirm" : "ui-btn-disabled");
        Ui.AutoState.Key = IsAutoOn ? "skill_auto_on" : "skill_auto_off";
        Ui.AutoSparkle.Active = IsAutoOn;
        Ui.AutoLock.Active = Model.IsStory;
    }

    private void OnSkillStatusChanged(int skillID, int state, float seconds)
    {
        foreach (var button in SlotButtons.Concat(MysticButtons).Where(button => button.SkillID == skillID))
        {
            button.SwitchSkillBtnStatus((eSkillBtnStatus)state, seconds);
        }
    }

    private void SwitchAuto()
    {
        Model.AutoRelease = !IsAutoOn;
        // IsAutoOn is read afresh after the write, so listeners, this view's ShowAuto among them,
        // get the new state.
        MSG_SKILL_AUTO_STATUS_CHANGED.Post(IsAutoOn);
    }

    private void ExplainLockedSwitch()
    {
        if (!Model.IsStory && !Model.IsActivityThemeLevel)
        {
            UICommonTools.ShowUnlockTips(SystemIds.Skills);
        }
    }

    private void OnClickSlot(int index)
    {
        if (Model.IsStory)
        {
            return;
        }

        var button = SlotButtons[index];
        // A ready skill is cast by hand only while auto is off. An empty slot leads to the role
        // tab on the main line alone, and a locked one explains itself outside theme levels. Other
        // states ignore the click.
        switch (button.CurrentSkillBtnStatus)
        {
            case READY when !Model.AutoRelease:
                MSG_SKILL_CLICK.Post(button.SkillID);
                break;
            case Empty when IsOnMainLine:
                MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Role, SkillPageOfRoleTab);
                break;
            case LOCK when !Model.IsActivityThemeLevel:
                UICommonTools.ShowUnlockTips(SkillmentSystem.SlotSystemIDs[index]);
                break;
        }
    }

    private void OnClickMystic(int position)
    {
        // In a theme level any button that is not locked opens the details, even an empty one.
        // Elsewhere the lock does not matter, but the player must be on the main line.
        if (Model.IsActivityThemeLevel ? MysticButtons[position].CurrentSkillBtnStatus != LOCK : IsOnMainLine)
        {
            Model.Mystic?.OpenDetails(position);
        }
    }
}
