namespace Game.Growth;

/// <summary>A kind of ring. Its three marks take the values of its quality's curves.</summary>
[Table("ring")]
public sealed record RingTableData(
    int id,
    [Field("Name")] string nameKey,
    string icon,
    int quality,
    int skillID,
    string AttributeParameters1,
    string AttributeParameters2,
    string AttributeParameters3)
{
    public AttributeParametersMark attackMark => AttributeParametersMark.First(AttributeParameters1);

    public AttributeParametersMark hpMark => AttributeParametersMark.First(AttributeParameters2);

    public AttributeParametersMark hpRecoverMark => AttributeParametersMark.First(AttributeParameters3);

    public RewardLook Look => new(Localization.Format(nameKey), icon, quality);
}
