/*
 * Sells the VIP experience rows, smallest amount first. A purchase spends the row's cost currency
 * and then adds the experience, which can raise the level at once.
 */
namespace Game.Growth;

/// <summary>VIP experience for a premium currency.</summary>
public sealed class UIPrivilegeExpView : UIBaseView<UIPrivilegeExpComponents>
{
    protected override void OnLoadedFunction() => Ui.ToShop.JumpsTo(SystemIds.ShopDiamonds);

    /// <summary>
    /// The buy buttons learn only while being drawn whether the top is reached, so a level-up has
    /// to draw the wares again.
    /// </summary>
    protected override void OnOpenFunction() => MSG_PRIVILEGE_LEVELUP.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction() =>
        Ui.Wares.Show([.. Rows<PrivilegeExpTable>.All.OrderBy(row => row.Exp)], static (ware, row) =>
        {
            ware.Root.Name = $"Ware{row.ID}";
            ware.Goods.Show(DropContentItemType.Currency, row.Currency, row.Exp);
            ware.Title.Text = $"{row.Exp} {ware.Goods.Look.Name}";
            ware.Description.Key = CurrencyHelper.GetCurrencyDescKey(row.Currency);
            ware.Buy.Show(row.CostId, row.Cost);
            ware.Buy.RestsFor(SystemsManager.GetInstance().PrivilegeSystem.IsAtTop ? "tips文字key20" : null);
            ware.Buy.Buys(() =>
            {
                // Experience is added only after the cost was really spent; a failed spend leaves
                // everything as it was.
                if (CoinProxy.GetInstance().TrySpend(row.CostId, row.Cost, CurrencyObtainPass.VIP))
                {
                    SystemsManager.GetInstance().PrivilegeSystem.AddExp(row.Exp);

                    // Nobody buys as much again by a double tap.
                    ware.Buy.Means(CoinProxy.GetInstance().GetNumber(row.CostId));
                    ware.Goods.Reveal(0);
                }
            });
        });
}
