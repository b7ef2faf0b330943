/*
 * Turns the model's rank and pass into a title with either a medal or a zone, and hands out the
 * reward when the player collects it. With the PVP pass the rank is a row key of the pvp_zone
 * table; with other passes it is a placing. Collecting closes this view first, then shows the
 * reward, which DropSystem grants unless the model says that this has happened.
 */
namespace Game.Rewards;

/// <summary>Congratulates the player on a rank or an arena zone and hands out its reward.</summary>
public sealed class UIUniversalAwardView : UIBaseView<UIUniversalAwardComponents, UIUniversalAwardModel>
{
    private const int LastPlainRank = 99;

    public override UIModel CreateSample() => new UIUniversalAwardModel(1, SampleRewards.Create(2), CurrencyObtainPass.冲刺活动);

    protected override void OnLoadedFunction() => Ui.Collect.Clicked.Add(Collect);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Title.Key = TitleKey(Model.obtainPass);
        var isZone = Model.obtainPass == CurrencyObtainPass.PVP;
        Ui.Medal.Active = !isZone && Model.rank > 0;
        Ui.Zone.Active = isZone;
        if (isZone && TableDatas.TryGetRow("pvp_zone", Model.rank, out var zone))
        {
            Ui.ZoneIcon.Show(zone.Text("ZoneIcon"));
            Ui.ZoneName.Key = zone.Text("ZoneName");
        }

        var metal = Model.rank switch { 1 => "legendary", 2 => "common", _ => "rare" };
        Ui.Medal.Color = Theme.ColorOf(metal + "-light");
        Ui.Medal.BottomColor = Theme.ColorOf(metal);
        // The order of the cases matters. With a MaxRank of 100, both 250 and Unplaced give
        // "100+"; with the default MaxRank, Unplaced gives "50+". Ranks up to 99 appear as they
        // are, even beyond MaxRank.
        Ui.Rank.Text = Model.rank switch
        {
            > LastPlainRank when Model.rank > Model.MaxRank => $"{Model.MaxRank}+",
            UIUniversalAwardModel.Unplaced => "50+",
            var rank => $"{rank}",
        };
    }

    private static string TitleKey(CurrencyObtainPass pass) => pass switch
    {
        CurrencyObtainPass.周期主题活动 => "周期活动标题",
        CurrencyObtainPass.庄园活动 => "庄园界面文字key01",
        CurrencyObtainPass.怪兽踩踏 => "怪兽践踏小游戏tit",
        CurrencyObtainPass.PVP => "竞技场段位晋升标题",
        CurrencyObtainPass.冲刺活动 => "冲刺本地化key22",
        CurrencyObtainPass.活动羊 => "羊入口标题03",
        _ => "恭喜",
    };

    private void Collect()
    {
        var (model, reward) = (Model, Model.dropResult);
        // Emptied before closing, so a second tap finds null and cannot grant the reward again.
        model.dropResult = null;
        CloseSelf();
        if (reward != null)
        {
            UICommonTools.ShowRewards(
                model.IsGranted ? reward : DropSystem.GetInstance().DropByResult(reward, model.obtainPass), model.OnCollectionCB);
        }
    }
}
