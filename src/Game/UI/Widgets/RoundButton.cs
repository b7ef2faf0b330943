namespace Game.UI;

/// <summary>A small round side button of a full screen, with its caption beneath.</summary>
public sealed class RoundButton : Button
{
    public Sprite? Icon { get => Parts.Picture.Sprite; set => Parts.Picture.Sprite = value; }

    private RoundButtonComponents Parts => field ??= RoundButtonComponents.Bind(this);
}
