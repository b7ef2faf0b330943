namespace Game.Union;

/// <summary>A name that the player is to pay for, once the server has told that the union bears it.</summary>
public sealed partial class RTSUnionNaming : ArchivesModelBase
{
    public partial string Name { get; set; } = "";
}
