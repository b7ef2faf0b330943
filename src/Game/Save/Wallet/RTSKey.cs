namespace Game.Save;

/// <summary>Keys to one gate: free ones are capped and refilled daily, normal ones were bought or granted.</summary>
public sealed partial class RTSKey : ArchivesModelBase
{
    public partial int KeyID { get; set; }
    public partial int FreeCount { get; set; }
    public partial int NormalCount { get; set; }
}
