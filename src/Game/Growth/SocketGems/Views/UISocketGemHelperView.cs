/*
 * Fills the help window with a fixed list of hints, pairing an icon with a text key for each, when
 * the view loads.
 */
namespace Game.Growth;

public sealed class UISocketGemHelperView : UIBaseView<UISocketGemHelperComponents>
{
    private static readonly (string Icon, string Key)[] Hints =
    [
        ("icon-ft-altar", "镶嵌帮助弹窗说明文字1"),
        ("icon-gem-star-5", "镶嵌帮助弹窗说明文字2"),
        ("icon-gem-heart-2", "镶嵌帮助弹窗说明文字3"),
    ];

    protected override void OnLoadedFunction() => Ui.Hints.Show(Hints, (card, hint) =>
    {
        card.Icon.Show(hint.Icon);
        card.Text.Key = hint.Key;
    });
}
