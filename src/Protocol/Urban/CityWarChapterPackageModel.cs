namespace Protocol;

/// <summary>How often each chapter package was bought within its limit, and whether the stall has been restocked unseen.</summary>
public sealed record CityWarChapterPackageModel
{
    public required List<ClientGoodsData> PayData { get; init; } = [];

    public bool RedPoint { get; init; }
}
