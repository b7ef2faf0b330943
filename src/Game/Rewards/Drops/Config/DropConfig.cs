namespace Game.Rewards;

/// <summary>Holds the drops of "drop_config.bytes".</summary>
[BinaryTable(FileName)]
public sealed class DropConfig : IDataCenterLoader
{
    public const string FileName = "drop_config.bytes";

    public OrderedDictionary<int, DropItemConfig> DropItems { get; private set; } = [];

    public void LoadData(byte[] loadByteData) => DropItems = DropConfigReader.ReadConfig(loadByteData);
}
