namespace Game.Services;

/// <summary>How the second network is to run under the <see cref="IAdMediation"/>.</summary>
public sealed record AdBidderOptions(string AppId, bool IsTesting, bool IsLogging);
