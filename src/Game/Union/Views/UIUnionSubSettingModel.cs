namespace Game.Union;

/// <param name="type">What is changed; the level limit brings the join mode along.</param>
public sealed class UIUnionSubSettingModel(UnionSettingType type) : UIModel
{
    public UnionSettingType Type { get; } = type;
}
