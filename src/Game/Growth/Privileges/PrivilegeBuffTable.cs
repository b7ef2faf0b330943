/*
 * One VIP bonus; its mark is parsed at construction, and Type is that mark's attribute.
 */
namespace Game.Growth;

[Table("vip_buff")]
public sealed record PrivilegeBuffTable(int ID, string Key, string AttributeParameters, float Value)
{
    public AttributeParametersMark Mark { get; } = AttributeParametersMark.First(AttributeParameters);

    public int Type => Mark.affectedAttributeID;
}
