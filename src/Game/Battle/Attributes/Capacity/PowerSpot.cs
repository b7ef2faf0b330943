namespace Game.Battle;

/// <summary>Marks the height at which the power pop-up shows over this view, where its usual place would hide a hero.</summary>
public sealed class PowerSpot : Widget
{
    private const float PopUpHeight = 104;

    public PowerSpot() => Height = PopUpHeight;
}
