namespace Game.Players;

/// <summary>A face or a row that shows its player at a tap. Without a listener it leads to nobody, and is a mere picture.</summary>
public class PlayerButton : Button
{
    public override bool TakesPress => HearsPresses;
}
