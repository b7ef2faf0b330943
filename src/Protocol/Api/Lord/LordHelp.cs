namespace Protocol;

/// <summary>The reply of "lordpardon" and of "seekforhelp".</summary>
public sealed class LordHelp
{
    public required int Result { get; set; }

    /// <summary>For "seekforhelp", when the call for help went out.</summary>
    public long RefreshTimeStamp { get; set; }
}
