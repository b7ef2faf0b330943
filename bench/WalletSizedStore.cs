namespace Bench;

/// <summary>Stands in for a feature's store with a module as large as the wallet.</summary>
internal sealed class WalletSizedStore : IStorage
{
    public RTSCoin Data { get; private set; } = new(true);

    public void Initialized()
    {
        foreach (var currency in GameConstants.CURRENCY_TYPE_LONG_COUNT_GROUP)
        {
            Data.Numbers[currency] = Rng.Range(0, 100_000);
        }
    }

    public void OnDeserialization(string data) => Data = RTSHelper.Deserialization<RTSCoin>(data)!;

    public void OnFinished()
    {
    }

    public void OnFinishedAfter()
    {
    }

    public ArchivesModelBase GetArchivesModelBase() => Data;
}
