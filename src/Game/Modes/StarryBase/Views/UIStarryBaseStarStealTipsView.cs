/*
 * Lists four fixed rules, each an icon paired with a text key, in the order of the array. The
 * lines are filled at each localisation refresh and depend on no state of the room.
 */
namespace Game.Modes.StarryBase;

/// <summary>The rules of the stars on one page.</summary>
public sealed class UIStarryBaseStarStealTipsView : UIBaseView<UIStarryBaseStarStealTipsComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.Rules.Show(
        [("planet-1", "据点弹窗key26"), ("icon-cur-claw", "据点弹窗key27"), ("icon-cur-dome", "据点弹窗key28"), ("icon-ft-ranks", "据点弹窗key29")],
        (UIStarryBaseStarStealTipsComponents.Rule line, (string Icon, string Key) rule) =>
        {
            line.Icon.Show(rule.Icon);
            line.Words.Key = rule.Key;
        });
}
