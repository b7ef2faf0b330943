namespace Game.Meta;

/// <summary>One reward of a group. Some join only for the owner of a hero with so many stars.</summary>
[Table("gacha_pool_base")]
public sealed record GachaRoleCardBasePoolTableData(
    int id,
    int groupID,
    int weight,
    [Field("ItemType")] DropContentItemType awardType,
    [Field("ItemId")] int awardID,
    [Field("ItemNum")] int awardNumber,
    [Field("AddType")] int joinCondition,
    int[]? AddPara)
{
    private const int Always = -1;
    private const int IsOwnRole = 1;

    public bool EnableJoin => joinCondition == Always
        || (joinCondition == IsOwnRole && AddPara is [var roleID, var star] && RoleProxy.GetInstance().OwnsWithStar(roleID, star));

    public DropResultItem ToReward() => new(awardType, awardID, awardNumber) { Type_Role_Notify_Obtained = false };
}
