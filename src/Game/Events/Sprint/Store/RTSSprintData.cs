/*
 * Holds the saved state of one sprint, from StartActivity until SprintProxy deletes it.
 */
namespace Game.Events.Sprint;

public sealed partial class RTSSprintData : ArchivesModelBase
{
    /// <summary>
    /// Marks a rank still to be asked for; a board without the player's row gives 0 instead.
    /// </summary>
    public const int UnknownRank = -1;

    public partial int Id { get; set; }
    public partial bool Received { get; set; }

    /// <summary>The final rank, from 1.</summary>
    public partial int Rank { get; set; } = UnknownRank;

    public partial RTSSprintTaskData Task { get; set; } = new();
    public partial string GroupID { get; set; } = "";
    public partial RTSSprintGiftBagData Package { get; set; } = new();
    public partial SprintTimeProxy.ActivityType Type { get; set; }
}
