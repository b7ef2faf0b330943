namespace Game.Modes.Stronghold;

/// <summary>Marks where an altar stands.</summary>
public sealed class StrongholdMount : Widget
{
    public int id { get; set; }
}
