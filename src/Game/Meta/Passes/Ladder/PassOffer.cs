namespace Game.Meta;

/// <summary>The bar below a pass that offers its locked prizes.</summary>
public sealed class PassOffer : Button
{
    private PassOfferComponents Parts => field ??= PassOfferComponents.Bind(this);

    public void Show(string wordsKey, string valueKey, string product)
    {
        (Parts.Words.Key, Parts.Value.Key) = (wordsKey, valueKey);
        Parts.Price.Text = PayProxy.GetInstance().DisplayProductPrice(product);
    }
}
