namespace Game.UI;

/// <summary>A card, face or row that is a mere picture while nobody listens to it, and then leaves a tap to what it lies on.</summary>
public class PictureButton : Button
{
    public override bool TakesPress => HearsPresses;
}
