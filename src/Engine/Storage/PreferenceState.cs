namespace Engine;

/// <summary>How the file of a preference was found.</summary>
internal enum PreferenceState
{
    Absent,
    Good,

    /// <summary>Its content was not what had been written; it has been set aside.</summary>
    Damaged,

    /// <summary>It could not be opened, and may well be good.</summary>
    Unreadable,
}
