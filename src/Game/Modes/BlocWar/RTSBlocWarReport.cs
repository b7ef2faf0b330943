namespace Game.Modes.BlocWar;

/// <summary>The last fight, for as long as the server has not answered its report. Until then it has not been paid.</summary>
public sealed partial class RTSBlocWarReport : ArchivesModelBase
{
    /// <summary>By which the server knows a report that it has had already; 0 when nothing is owed.</summary>
    public partial long Key { get; set; }

    public partial int Score { get; set; }

    public partial int RoleNum { get; set; }

    public partial int BestRoleNum { get; set; }

    /// <summary>The boss's stage.</summary>
    public partial int Level { get; set; }

    public partial float DamageLog { get; set; }
}
