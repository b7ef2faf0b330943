namespace Game.Battle;

/// <summary>Marks where the power pop-up shows over this view, centred, when its usual place would hide a hero or a control.</summary>
public sealed class PowerSpot : Widget
{
    public const float PopUpHeight = 104;

    public PowerSpot() => Height = PopUpHeight;
}
