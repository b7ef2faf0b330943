/*
 * Keeps an entrance to the level shelf while that shelf can be displayed, and opens the shelf by
 * itself when a stage update names a level that one of its packages waits for.
 */
namespace Game.Meta;

/// <summary>The timed packages that come with reaching a level; each pops up once.</summary>
public sealed class UILevelPackageEntryView : EntranceEntry
{
    private const int ShelfID = ShopSystem.PopupShelfID_Level;

    protected override bool IsAvailable => Shop.CheckShopShelfCouldDisplayOrNot(ShelfID);

    protected override long SecondsLeft => Shop.GetLastTimeOfShelf(ShelfID) - TimeHelper.GetTimeStamp();

    private static ShopSystem Shop => ShopSystem.GetInstance();

    protected override void OnCreate() => MSG_LEVEL_STAGE_UPDATE.Listen(Scope, (levelID, _) => OfferAt(levelID));

    protected override void OnTap() => Shop.OpenLevelPackageShelf();

    private static void OfferAt(int levelID)
    {
        // The level's id doubles as the player flag, so each level makes its offer once.
        if (Player.GetInstance().GetPlayerFlag(levelID)
            || !Shop.GetShopPackageInfo(ShelfID).Exists(record => Rows<ShopPackage>.Get(record.PackageID).OnLevelReached == levelID))
        {
            return;
        }

        Player.GetInstance().SetPlayerFlag(levelID, true);
        Shop.StartOffShelfCD();
        // The flag is set by now, so an offer that may not interrupt is not repeated; the entrance
        // remains the way to it.
        if (UIManagerExtension.MayInterrupt && !UIManager.GetInstance().PanelIsOpen<UIShopShelfPopupView>())
        {
            Shop.OpenLevelPackageShelf();
        }
    }
}
