/*
 * Lists the hourly output of the buildings and slides the list aside on a tap. RefreshList fills
 * the places and hides the widget when nothing is paid; it does not touch the fold, so a refresh
 * leaves the panel as the player set it.
 */
namespace Game.Modes.Manor;

/// <summary>What the buildings pay by the hour in each currency. It folds away to the side.</summary>
public sealed class UIManorMain_OutputSpeedPanelView : Widget
{
    private const int LeastPlaces = 4;
    private const float FoldSeconds = 0.2f;

    private bool _isFolded;

    private UIManorMain_OutputSpeedPanelComponents Parts => field ??= UIManorMain_OutputSpeedPanelComponents.Bind(this);

    public void RefreshList()
    {
        var rates = ManorHelper.GetTimtOutput_PerHour_AllBuildings();
        rates.Reverse();
        Active = rates.Count > 0;
        // Two rates give four places, the last two without icon or text; six rates give six
        // places.
        Parts.Places.Show([.. Enumerable.Range(0, Math.Max(LeastPlaces, rates.Count))], (place, index) =>
        {
            var rate = rates.ElementAtOrDefault(index);
            place.Icon.Active = rate != null;
            place.Amount.Text = "";
            if (rate != null)
            {
                UIHelper.SetCoinIcon(place.Icon, rate.ID);
                place.Amount.Format("庄园界面文字key03", UIHelper.FormatAmount(rate.ID, rate.Amount));
            }
        });
    }

    protected override void OnBuilt()
    {
        // Matches the unfolded state that _isFolded starts in.
        Parts.Arrow.LocalRotation = 180;
        Parts.Fold.Clicked.Add(Fold);
    }

    private void Fold()
    {
        _isFolded = !_isFolded;
        Parts.Fold.Means(_isFolded);
        Parts.Arrow.LocalRotation = _isFolded ? 0 : 180;
        Parts.Panel.TweenAlpha(_isFolded ? 0 : 1, FoldSeconds);
        // The button moves left by the panel's width, so 300 wide means -300, and back to 0 when
        // unfolded.
        Parts.Fold.TweenLocalX(_isFolded ? -Parts.Panel.Size.X : 0, FoldSeconds);
    }
}
