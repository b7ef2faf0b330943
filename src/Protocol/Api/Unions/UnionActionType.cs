namespace Protocol;

/// <summary>The rows of table "union_permissions".</summary>
public enum UnionActionType
{
    ModifyNotice = 1001,
    MakeOverLeader = 1002,
    MemberManage = 1003,
    Dissolve = 1004,
    Challenge = 1005,
}
