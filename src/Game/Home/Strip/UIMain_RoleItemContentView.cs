/*
 * Keeps a row of slots in step with the line-up and the fight. OnLoaded creates the slots and must
 * come before OnOpen, which hides the strip until the team system is open, listens in the owner's
 * scope and fills the slots. RefreshRoles sets all of them afresh from ChooseRoleProxy, while the
 * messages of a fight only move single slots to Fight or Die.
 */
namespace Game.Home;

/// <summary>The line-up on the main screen: who fights, who waits, who is out. A tap opens the line-up picker.</summary>
public sealed class UIMain_RoleItemContentView : Widget
{
    private const float FlightArc = 160;

    /// <summary>
    /// The index here is also the index in _slots and the place in the line-up, so the order
    /// matters.
    /// </summary>
    private static readonly string[] SlotSystemIDs = ["", SystemIds.TeamSlot2, SystemIds.TeamSlot3, SystemIds.TeamSlot4];

    private readonly List<UIMain_RoleItemView> _slots = [];

    public enum eMainView_RoleItem_Status
    {
        Locked,
        Empty,
        Idle,
        Fight,
        Die,
    }

    public IReadOnlyList<UIMain_RoleItemView> Slots => _slots;

    private UIMain_RoleItemContentComponents Parts => field ??= UIMain_RoleItemContentComponents.Bind(this);

    public void OnLoaded()
    {
        foreach (var systemID in SlotSystemIDs)
        {
            var slot = Parts.Slots.Add().Root;
            // The count is read before the slot is added, which makes it the slot's own index,
            // starting at 0.
            slot.Init(_slots.Count, systemID, OpenPicker);
            _slots.Add(slot);
        }
    }

    public void OnOpen(Scope owner)
    {
        // Hidden before WhenOpen is called, so that an Appear that comes at once is not undone.
        Active = false;
        Parts.Spark.Active = false;
        SystemManagement.WhenOpen(SystemIds.Team, owner, Appear);
        MSG_SYSTEM_OPEN.Listen(owner, OnSystemOpen);
        MSG_LEVEL_STAGE_UPDATE.Listen(owner, OnLevelStage);
        MSG_EPISODE_UPDATE.Listen(owner, OnEpisode);
        MSG_ROLE_TEAM_SWITCH_ACTIVE_ROLE.Listen(owner, OnActiveRoleSwitched);
        MSG_LEVEL_ROLE_DEDUCTLIFE.Listen(owner, _ => SwitchItem2Dead());
        MSG_ROLE_OBTAIN_ROLE.Listen(owner, _ => RefreshRoles());
        // The messages only tell of changes, so the first state has to be fetched here.
        RefreshRoles();
    }

    public void RefreshRoles()
    {
        var lineup = ChooseRoleProxy.GetInstance().GetRoleIds();
        for (var index = 0; index < _slots.Count; index++)
        {
            ShowSlot(index, lineup);
        }
    }

    /// <summary>Points at the line-up until it has been tapped once.</summary>
    /// <param name="isFree">Whether no other hand points on the screen.</param>
    public void PointAtTeam(bool isFree) => Parts.GuideHand.Active = isFree && !Player.GetInstance().Main_view_role_item_click;

    public int GetUnlockStatusItemCount() => _slots.Count(slot => slot.IsUnlocked);

    private void Appear()
    {
        Active = true;
        // Shows the hand unless the player has already tapped the line-up.
        PointAtTeam(true);
        Parts.Slots.Parent.Cascade();
    }

    private void OnSystemOpen(string systemID, long timestamp)
    {
        var index = Array.IndexOf(SlotSystemIDs, systemID);
        // IndexOf gives -1 for a system that is no slot's, and the first slot is left out too. A
        // slot that is no longer locked keeps its status, so a repeated message cannot turn a dead
        // role back to idle.
        if (index > 0 && _slots[index].CurrentStatus == eMainView_RoleItem_Status.Locked)
        {
            ShowSlot(index, ChooseRoleProxy.GetInstance().GetRoleIds());
        }
    }

    /// <summary>
    /// With two roles in the line-up slot 0 fights, slot 1 waits and slots 2 and 3 are empty.
    /// </summary>
    private void ShowSlot(int index, List<int> lineup)
    {
        if (index >= lineup.Count)
        {
            _slots[index].SetStatus(eMainView_RoleItem_Status.Empty);
            return;
        }

        _slots[index].LoadLeadIcon(lineup[index]);
        _slots[index].SetStatus(index == 0 ? eMainView_RoleItem_Status.Fight : eMainView_RoleItem_Status.Idle);
    }

    private void OnLevelStage(int levelID, int stage)
    {
        // Preparing a boss area fills the row afresh, so slots marked Die return to Fight or Idle.
        if (stage == GameConstants.LEVEL_ARE_STAGE_PREPARE && LevelHelper.GetInstance().AreaData is { type: AreaTypeEnum.Boss })
        {
            RefreshRoles();
        }
    }

    private void OnEpisode(int levelID, int stage)
    {
        if (stage == GameConstants.EPISODE_STATE_ENTRY)
        {
            RefreshRoles();
        }
    }

    /// <summary>
    /// Sends a spark from the slot to the role's place on the field and marks the slot as fighting.
    /// The slot that fought before is not touched here.
    /// </summary>
    private void OnActiveRoleSwitched(int index, Vector2 fieldPosition, float seconds)
    {
        if (index < 0 || index >= _slots.Count)
        {
            return;
        }

        var spark = Parts.Spark;
        // The spark is shared by all flights; an earlier one left running would hide it in the
        // middle of the new one.
        spark.KillTweens();
        spark.Active = true;
        spark.Position = _slots[index].WorldRect.Center;
        // The field position is in the camera's world and has to be converted to the screen on
        // which the spark flies.
        var goal = GameCamera.GetInstance().Camera.WorldToScreen(fieldPosition);
        spark.TweenArc(goal, FlightArc, seconds).OnComplete(() => spark.Active = false);
        _slots[index].SetStatus(eMainView_RoleItem_Status.Fight);
        _slots[index].Bump();
    }

    private void SwitchItem2Dead()
    {
        // Changing the status while looping is allowed, because the filter tests each slot just
        // before its turn and the list itself stays the same.
        foreach (var slot in _slots.Where(slot => slot.CurrentStatus == eMainView_RoleItem_Status.Fight))
        {
            slot.SetStatus(eMainView_RoleItem_Status.Die);
        }
    }

    private void OpenPicker()
    {
        // The slots are counted at the tap, so the picker gets the number unlocked by then.
        UIManager.GetInstance().Open<UIChooseRoleView>(new UIChooseRoleModel(GetUnlockStatusItemCount()));
        // The stored tap keeps later calls of PointAtTeam from showing the hand; the call below
        // hides it now.
        Player.GetInstance().SetMain_view_role_item_click();
        PointAtTeam(false);
    }
}
