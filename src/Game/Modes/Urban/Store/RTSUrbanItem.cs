/*
 * Holds an item of a map in saved form, with its place, kind and parameters.
 */
namespace Game.Modes.Urban;

public sealed partial class RTSUrbanItem : ArchivesModelBase
{
    public partial int X { get; set; }

    public partial int Y { get; set; }

    public partial int ConfigID { get; set; }

    public partial int Type { get; set; }

    public partial KwdList<string> Parameters { get; set; }

    public partial int StorageID { get; set; }

    public static RTSUrbanItem Of(int storageID, HexCell cell, int configID, string[] parameters)
    {
        // The type is copied from the table when the item is made, so the saved item keeps it even
        // if the table's row changes later.
        var type = Rows<WarItemRow>.Get(configID).ItemType;
        var item = new RTSUrbanItem { X = cell.X, Y = cell.Y, ConfigID = configID, Type = type, StorageID = storageID };
        Array.ForEach(parameters, item.Parameters.Add);
        return item;
    }
}
