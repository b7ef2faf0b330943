namespace Game.Modes.BlocWar;

/// <summary>The war's shop. Its wares stay for the whole war, and so do their limits.</summary>
public sealed class UIBlocWarShopView : UIBaseView<UIBlocWarShopComponents>
{
    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public override UIModel? CreateSample() => BlocWarSamples.Join(this);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Wares.Show(new PVPShop($"{War.ActivityID}", PVPActivityShopType.Factionclash, War.Data.ShopData));

        // The next war brings new wares, a day after this one ends.
        Ui.Clock.CountDown(() => War.Window?.GetLastTime(useCloseTime: true) ?? 0, TimeHelper.GeneralTimeFormat_3Parts, "副本界面文字key02");
    }
}
