namespace Game.Rewards;

/// <summary>Holds the drops of "drop_config.bytes".</summary>
[BinaryTable(FileName)]
public sealed class DropConfig : IDataCenterLoader
{
    public const string FileName = "drop_config.bytes";

    public OrderedDictionary<int, DropItemConfig> DropItems { get; private set; } = [];

    /// <summary>Everything that any drop can give, with the drop's id.</summary>
    public IEnumerable<(int DropID, DropContentConfig Option)> Options =>
        from drop in DropItems.Values
        from pick in drop.Warehouses.Values
        from option in pick.ContentDetails.Values
        select (drop.ID, option);

    public void LoadData(byte[] loadByteData) => DropItems = DropConfigReader.ReadConfig(loadByteData);
}
