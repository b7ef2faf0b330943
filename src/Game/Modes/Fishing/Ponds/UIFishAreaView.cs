/*
 * Places one area for each configured pond, locked ones included, in a zigzag by ID order; a tap
 * opens UIFishPondView for that pond.
 */
namespace Game.Modes.Fishing;

/// <summary>The chart, on which the player picks a pond to sail to.</summary>
public sealed class UIFishAreaView : UIBaseView<UIFishAreaComponents>
{
    private const float Swing = 230;
    private const float Step = 168;

    protected override void RefreshLocalizationFunction()
    {
        var ponds = FishPondProxy.GetInstance();
        Ui.Areas.Show([.. DataCenter.FishingLevelsConfigData.Data.Values.Index()], (area, entry) =>
        {
            var (index, pond) = entry;
            area.Root.Name = $"Area{pond.ID}";
            // Index 0 lands at (70, 1050), 1 at (530, 882) and 2 at (70, 714).
            area.Root.Place(new Rect(300 + (index % 2 == 0 ? -Swing : Swing), 1050 - (index * Step), 320, 290));
            area.Isle.ShowIsle(pond);
            area.Padlock.Active = !ponds.IsUnlocked(pond.ID);
            area.Title.Text = pond.Name;
            area.Time.Text = FishProxy.DescribeTravel(pond);
            // Goes out when UIFishPondView shows the pond and removes it from Unseen.
            area.Dot.Watch(() => ponds.Unseen.Contains(pond.ID));
            area.Root.Clicked.Set(() => UIManager.GetInstance().Open<UIFishPondView>(new UIFishPondModel(pond)));
            area.Root.PopIn(from: 0.4f, delay: index * 0.04f);
        });
    }
}
