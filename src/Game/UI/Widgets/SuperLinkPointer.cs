namespace Game.UI;

/// <summary>A rich text whose links can be clicked.</summary>
public sealed class SuperLinkPointer : Label
{
    /// <summary>What each link does, by its position among the links of the text.</summary>
    public Dictionary<int, Action> CallbackDic { get; } = [];

    public override bool TakesPress => true;

    public override void OnClick(PointerEvent pointer) =>
        CallbackDic.GetValueOrDefault(Block.LinkAt(LocalRect.Inset(Padding), ToLocal(pointer.Position)))?.Invoke();
}
