/*
 * Builds a legend at each opening by pairing sprite names with text keys.
 */
namespace Game.UI;

public sealed class UIInfoDescView : UIBaseView<UIInfoDescComponents, UIInfoDescModel>
{
    public override UIModel CreateSample() => new UIInfoDescModel
    {
        TitleKey = "common_help",
        TextItemKeys = ["currency_gold_desc", "currency_diamond_desc"],
        ImageItemNames = ["icon-gold", "icon-diamond"],
    };

    protected override void OnOpenFunction()
    {
        Ui.Panel.TitleKey = Model.TitleKey;
        // Zip stops at the shorter list, so three sprites with two texts give two lines; the third
        // sprite is dropped.
        Ui.Lines.Show([.. Model.ImageItemNames.Zip(Model.TextItemKeys)], (line, entry) =>
        {
            line.Icon.Show(entry.First);
            line.Text.Key = entry.Second;
        });
        Ui.Lines.Parent.Cascade();
    }
}
