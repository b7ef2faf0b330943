/*
 * Describes one skin, with purchaseType deciding how Parameter1 is read: as a number for Price, as
 * the payment id for Product, and by neither property otherwise. IsInMonsterStomp divides the id
 * of the current purchase event by RunsPerRow before comparing it with monsterStompID.
 */
namespace Game.Growth;

/// <summary>A skin of the wings.</summary>
[Table("wing")]
public sealed record WingAvatarTableData(
    int id,
    [Field("Name")] string nameKey,
    [Field("Icon")] string iconName,
    [Field("Res")] string assetName,
    [Field("EquipmentWings")] string avatarName,
    [Field("Color")] int quality,
    [Field("Skill")] int passiveSkillID,
    [Field("SkillIcon")] string passiveSkillIcon,
    int[] SkillUnlock,
    WingPurchaseType purchaseType,
    [Field("Get_id")] int monsterStompID,
    string Parameter1)
{
    public bool IsFree => purchaseType == WingPurchaseType.Free;

    public int price => purchaseType == WingPurchaseType.Price ? UIHelper.ParseInt(Parameter1) : 0;

    /// <summary>Empty unless the store sells the skin.</summary>
    public string paymentID => purchaseType == WingPurchaseType.Product ? Parameter1 : "";

    /// <summary>
    /// Needs exactly two numbers: [2, 5] gives stage 2 and level 5, and an array of another length
    /// gives (0, 0).
    /// </summary>
    public (int Stage, int Level) conditionOfUnlockPassiveSkill => SkillUnlock is [var stage, var level] ? (stage, level) : (0, 0);

    /// <summary>Whether the monster stomp that gives the skin's patterns is running.</summary>
    public bool IsInMonsterStomp => purchaseType == WingPurchaseType.MonsterStomp
        && ActivityTimeProxy.GetInstance().GetCurrentActivity(ActivityTimeProxy.ActivityType.Purchase) is { } run
        && run.id / ActivityTimeProxy.RunsPerRow == monsterStompID;
}
