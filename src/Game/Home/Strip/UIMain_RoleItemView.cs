/*
 * Shows one place of the line-up as locked, empty or taken by a role, and routes taps on its
 * frame. Init comes first, then LoadLeadIcon before SetStatus, because loading only stores the
 * role's frame and SetStatus draws it. An unlock does not redraw the place by itself; SetStatus
 * has to be called again.
 */
using static Game.Home.UIMain_RoleItemContentView;

namespace Game.Home;

/// <summary>One place of the line-up on the main screen.</summary>
public sealed class UIMain_RoleItemView : Widget
{
    private const string PlainFrame = "ui-item-common";

    private int _index;
    private string _systemOpenID = "";
    private string? _frame;

    public int RoleID { get; private set; }

    public eMainView_RoleItem_Status CurrentStatus { get; private set; }

    public bool IsUnlocked => _systemOpenID == "" || SystemManagement.IsSystemOpen(_systemOpenID);

    public bool HasRedpoint => Parts.Redpoint.ActiveValue;

    private UIMain_RoleItemComponents Parts => field ??= UIMain_RoleItemComponents.Bind(this);

    public void Init(int index, string systemOpenID, Action onClick)
    {
        _index = index;
        _systemOpenID = systemOpenID;
        Name = $"RoleSlot{index}";
        // The lock is tested at each tap, so a place unlocked after Init reacts without further
        // wiring.
        Parts.Frame.Clicked.Add(() => (IsUnlocked ? onClick : ShowUnlockTips)());
    }

    public void LoadLeadIcon(int roleID)
    {
        RoleID = roleID;
        _frame = TableDatas.GetData("lead", roleID, "GradeBG");
        Parts.Portrait.Show(TableDatas.GetLeadSmallIconName(roleID));
    }

    /// <summary>A locked place shows its lock whatever is asked.</summary>
    public void SetStatus(eMainView_RoleItem_Status status)
    {
        CurrentStatus = status = IsUnlocked ? status : eMainView_RoleItem_Status.Locked;
        // Relies on the order of the enum: Idle and whatever ranks above it count as taken.
        var isTaken = status >= eMainView_RoleItem_Status.Idle;
        Parts.Frame.Show(isTaken ? _frame : PlainFrame);
        Parts.Portrait.Active = isTaken;
        Parts.Frame.Grey = status == eMainView_RoleItem_Status.Die;
        Parts.Resting.Active = status == eMainView_RoleItem_Status.Die;
        Parts.Fighting.Active = status == eMainView_RoleItem_Status.Fight;
        Parts.Lock.Active = status == eMainView_RoleItem_Status.Locked;
        Parts.Plus.Active = status == eMainView_RoleItem_Status.Empty;
        // Lit when a role is left to fill the empty place: index 2 lights with three owned roles,
        // not with two.
        Parts.Redpoint.ActiveValue = Parts.Plus.Active && _index < RoleProxy.GetInstance().GetAllOwnedRoleCount();
    }

    private void ShowUnlockTips()
    {
        Parts.Lock.Refuse();
        UICommonTools.ShowUnlockTips(_systemOpenID);
    }
}
