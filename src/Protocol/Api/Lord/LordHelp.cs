namespace Protocol;

/// <summary>The reply of the lord requests that only succeed or fail.</summary>
public sealed class LordHelp
{
    public required int Result { get; set; }

    /// <summary>For "seekforhelp", when the call for help went out.</summary>
    public long RefreshTimeStamp { get; set; }
}
