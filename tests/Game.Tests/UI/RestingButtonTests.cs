/*
 * Taps buttons that have nothing to do, in the lord mail view and in the union search, and checks
 * that each refused tap adds its own localized reason to the toasts, in tap order.
 */
using Game.Modes.Lord;

namespace Game.Tests;

public sealed class RestingButtonTests : GrowthTest
{
    [Fact]
    public void AButtonThatRestsSaysWhyUntilItsReasonIsGone()
    {
        Views.Open<UILordMailView>();
        Game.Play(1);
        Tap("UILordMailView/ReceiveAll", "UILordMailView/DeleteAll");
        Views.Close<UILordMailView>();

        EnterFloor(UICastleItemType.Union, SystemIds.Union);
        Tap("Search");
        Game.Host.Require<TextField>("SearchField").Value = "0";
        Tap("Search");

        string[] reasons = ["mail_nothing_new", "mail_nothing_read", "rest_write", "联盟本地化key44"];
        Assert.Equal(reasons.Select(key => Localization.Format(key)), Toasts);
    }
}
