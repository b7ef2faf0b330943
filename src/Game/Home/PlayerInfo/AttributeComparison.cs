using System.Globalization;

namespace Game.Home;

/// <summary>One attribute of the player beside that of another.</summary>
public sealed record AttributeComparison(int AttributeID, OperationData Own, OperationData Other)
{
    private const int SkillCooldown = 118;
    private const int FirstFactor = 201;
    private const int LastFactor = 210;

    public bool IsListed => AttributeMsgTableData.ConditionOfShow(AttributeID) != "-1";

    /// <summary>1 when the player's value is the better one, -1 when it is the worse, 0 when they are equal.</summary>
    public int Lead => Compare(Own, Other) * (AttributeID == SkillCooldown ? -1 : 1);

    public static int Compare(OperationData own, OperationData other) => own > other ? 1 : own < other ? -1 : 0;

    public static AttributeComparison Of(int attributeID, PvpPlayerInfoModel other)
    {
        var missing = attributeID is >= FirstFactor and <= LastFactor ? OperationData.One : OperationData.Zero;
        PropertiesBase?[] holders = [Player.GetInstance().MainRoleProperty, Player.GetInstance().NonCombatProperty];
        var holder = Array.Find(holders, candidate => candidate?.ContainsProperty(attributeID) == true);
        var theirs = other.Property?.Data?.GetValueOrDefault(attributeID.ToString(CultureInfo.InvariantCulture));
        return new(attributeID, holder == null ? missing : holder[attributeID], theirs == null ? missing : (OperationData)theirs);
    }

    public string Format(OperationData value)
    {
        var shown = AttributeMsgTableData.ConditionOfShow(AttributeID) == "1" ? value + OperationData.One : value;
        return AttributeMsgTableData.IsFormatWithPercentage(AttributeID) ? AttributeMsgTableData.FormatPercent(shown) : shown.ToString();
    }
}
