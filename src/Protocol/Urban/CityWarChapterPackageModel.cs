namespace Protocol;

/// <summary>How often each chapter package was bought within its limit, and whether the stall has been restocked unseen.</summary>
public sealed record CityWarChapterPackageModel(List<ClientGoodsData>? PayData, bool RedPoint);
