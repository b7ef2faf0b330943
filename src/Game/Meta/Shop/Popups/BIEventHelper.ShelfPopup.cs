/*
 * Reports shelf pop-ups as one analytics event: an opening carries the shelf's id and an empty pay
 * id, a purchase carries -1 and the pay id.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    private const int NoShelf = -1;

    public static void SendShlefPopupEvent(int shelfID) => SendShelfPopup(shelfID, "");

    /// <summary>For a purchase from the pop-up.</summary>
    public static void SendShlefPopupEvent(string payID) => SendShelfPopup(NoShelf, payID);

    private static void SendShelfPopup(int shelfID, string payID) =>
        SendEvent("ShelfPopup", ("shelfPopup_id", shelfID), ("shelfPopup_payid", payID));
}
