/*
 * Shows a card for each spirit of the runtime, sorted by inherent, under a count of composed ones
 * against the total. A tap opens the detail view, which posts a refresh back here when it closes.
 */
namespace Game.Events.Holy;

/// <summary>Every spirit, owned or not, by quality.</summary>
public sealed class UIHolyMysticView : UIBaseView<UIHolyMysticComponents>
{
    protected override void OnOpenFunction() => Ui.Spirits.Parent.SlideIn();

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        var mystics = HolyRuntime.Current.mystics;
        Ui.Count.Format("holy_spirit_count", mystics.Count(mystic => mystic.composed), mystics.Count);
        // OrderBy is stable, so spirits of equal inherent keep the runtime's order.
        Ui.Spirits.Show([.. mystics.OrderBy(mystic => mystic.inherent)], static (card, mystic) =>
        {
            card.Root.Name = $"Spirit{mystic.id}";
            card.Root.Set(mystic, playAnimLock: false);
            card.Root.ShowsRedDot = mystic.ShowRedDot();
            card.Root.Clicked.Set(() => UIManager.GetInstance().Open<UIMysticDetailView>(new UIMysticModel(mystic)));
        });
    }
}
