namespace Protocol;

/// <summary>The reply of "pvpfightrecord"; a revenge names a record by its position in it.</summary>
public sealed class PvpRecord
{
    public required List<PvpRecordData> Record { get; set; } = [];
}
