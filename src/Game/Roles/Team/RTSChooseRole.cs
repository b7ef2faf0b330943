namespace Game.Roles;

/// <summary>The saved team of the main levels.</summary>
public sealed partial class RTSChooseRole : ArchivesModelBase
{
    /// <summary>Role ids in fighting order; the first is the leader.</summary>
    public partial KwdList<int> DefaultRoles { get; set; }
}
