namespace Game.Services;

/// <summary>Why a video could not be loaded or shown.</summary>
public sealed record AdError(int Code, string Message)
{
    public int MediatedNetworkErrorCode { get; init; }
    public string MediatedNetworkErrorMessage { get; init; } = "";
    public string AdLoadFailureInfo { get; init; } = "";
}
