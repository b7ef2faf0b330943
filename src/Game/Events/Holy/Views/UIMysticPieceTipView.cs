/*
 * Shows the name, status, stars and piece count of one spirit, and leads on to the preview of the
 * same spirit. A tip request of its type reaches ShowTips, which looks the spirit up by id and
 * opens the view; the refresh hook then fills the texts from the model.
 */
namespace Game.Events.Holy;

/// <summary>The tips of a spirit's pieces, with the way to its next step.</summary>
public sealed class UIMysticPieceTipView : UIBaseView<UIMysticPieceTipComponents, UIMysticModel>
{
    public override UIModel CreateSample() => UIMysticModel.CreateSample();

    [Tips(UITipsType.MysticPiece)]
    internal static void ShowTips(object?[] args)
    {
        // An id without a spirit opens nothing.
        if (HolyRuntime.Current.GetMystic((int)args[0]!) is { } mystic)
        {
            UIManager.GetInstance().Open<UIMysticPieceTipView>(new UIMysticModel(mystic));
        }
    }

    protected override void OnLoadedFunction() => Ui.Detail.Clicked.Add(() =>
    {
        CloseSelf();
        UIManager.GetInstance().Open<UIMysticPreviewView>(new UIMysticModel(Model.mystic));
    });

    protected override void RefreshLocalizationFunction()
    {
        var mystic = Model.mystic;
        var row = TableDatas.GetRow("holyrealm_magicelfpieces", mystic.id);
        Ui.Panel.TitleKey = row.Text("MagicElfPiecesNameKey");
        Ui.Piece.Show(DropContentItemType.HolyPiece, mystic.id);
        Ui.Status.Text = Localization.Format(mystic.GetStatusKey());
        Ui.Stars.SetStarNum(mystic.star);
        // With 10 pieces of 40 the bar stands at 0.25. The divisor is at least 1, so a price of
        // zero cannot spoil the division.
        Ui.Progress.Value = mystic.IsFullyGrown ? 1 : (float)mystic.piece / Math.Max(1, mystic.NextPrice);
        Ui.ProgressText.Text = mystic.IsFullyGrown ? "" : $"{mystic.piece}/{mystic.NextPrice}";
        Ui.Description.Format(row.Text("MagicElfPiecesDescribeKey"), mystic.Config.composePrice, Localization.Format(mystic.Config.name));
    }
}
