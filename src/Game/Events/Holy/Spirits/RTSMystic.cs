/*
 * Saves one spirit's progress; the record exists before the spirit is composed, so that pieces can
 * gather in it.
 */
namespace Game.Events.Holy;

public sealed partial class RTSMystic : ArchivesModelBase
{
    public partial int Id { get; set; }

    /// <summary>Counted from 1 within the current star.</summary>
    public partial int Level { get; set; }

    public partial int Star { get; set; }
    public partial int Piece { get; set; }
    public partial bool Composed { get; set; }
}
