/*
 * Lists the summed prizes of a guide pass's paid rungs and sells them. RefreshLocalizationFunction
 * fills the texts, the price and the cards from the model; the buy button closes the window and
 * then hands the purchase to the pass.
 */
namespace Game.Meta;

/// <summary>What all locked rungs of a guide pass give, and the price of opening them.</summary>
public sealed class UIGuidePassBuyView : UIBaseView<UIGuidePassBuyComponents, UIGuidePassBuyModel>
{
    public override UIModel CreateSample() => new UIGuidePassBuyModel(NewPassSystem.GetInstance(), UINewPassView.Texts);

    protected override void OnLoadedFunction() => Ui.Buy.Clicked.Add(() =>
    {
        CloseSelf();
        Model.Pass.OnGetVip();
    });

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.TitleKey = $"{Model.TextPrefix}弹窗标题文字";
        Ui.Info.Key = $"{Model.TextPrefix}弹窗标题下描述文字";
        Ui.Value.Key = $"{Model.TextPrefix}价值文字";
        Ui.Buy.ShowProduct(Model.Pass.AppleShopId);
        Ui.Goods.Cards.Show([.. Model.SumUp()], (card, sum) =>
        {
            sum.Prize.ShowOn(card.Root);
            // ShowOn works from the size of one box, so SumUp's count replaces its text: three
            // boxes of one size read x3.
            card.Root.Count.Text = sum.Prize.IsSurprise ? sum.Count : card.Root.Count.Text;
            card.Root.Clicked.Set(sum.Prize.IsSurprise ? () => PassBoard.Explain(card.Root, sum.Prize) : null);
        });
    }
}
