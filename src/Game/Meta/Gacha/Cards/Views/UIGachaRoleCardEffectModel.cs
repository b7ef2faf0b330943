namespace Game.Meta;

/// <summary>What a pull has granted.</summary>
public sealed class UIGachaRoleCardEffectModel(DropResult result) : UIModel
{
    public DropResult Result { get; } = result;
}
