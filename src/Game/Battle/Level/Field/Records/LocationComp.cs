namespace Game.Battle;

/// <summary>A mark for the team or the camera.</summary>
public sealed class LocationComp : FieldRecord
{
    public LocationCompType type { get; set; }

    /// <summary>Units placed by this mark keep their place.</summary>
    public bool standStill { get; set; }
}
