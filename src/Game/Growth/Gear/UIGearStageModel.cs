namespace Game.Growth;

/// <summary>A stage that was just reached, with each bonus before and after.</summary>
public sealed class UIGearStageModel(string icon, int stage, IReadOnlyList<(int AttributeID, float Before, float After)> bonuses) : UIModel
{
    public string Icon => icon;

    public int Stage => stage;

    public IReadOnlyList<(int AttributeID, float Before, float After)> Bonuses => bonuses;
}
