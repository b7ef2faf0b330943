namespace Game.Union;

public sealed class UIUnionBossResultModel(OperationData damage, int shields, DropResult contents, Action? onClose) : UIModel
{
    public OperationData Damage { get; } = damage;

    public int Shields { get; } = shields;

    public DropResult Contents { get; } = contents;

    public Action? OnCloseCB { get; } = onClose;
}
