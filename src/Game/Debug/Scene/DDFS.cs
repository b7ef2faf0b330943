using Game.Events.Fair;
using Game.Modes.Arena;
using Game.Modes.Fishing;
using Game.Modes.Manor;
using Game.Modes.StarryBase;

namespace Game.Debug;

/// <summary>Operations for testers, to be bound to the controls of a scene; the key J runs the first.</summary>
public sealed class DDFS : Component
{
    private const int RestaurantFish = 16;

    /// <summary>A group of the story, a tier or whatever else an operation takes.</summary>
    public int input { get; set; }

    /// <summary>The level whose story counts as played.</summary>
    public string input_str { get; set; } = "";

    /// <summary>What the last operation has found out.</summary>
    public string result { get; private set; } = "";

    public UIActivityTheemeProgressMapEntryController? controller { get; set; }

    /// <summary>In degrees.</summary>
    public float angle { get; set; }

    public Label? text { get; set; }

    public Node? trans { get; set; }

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>Tells the story once the main screen is there.</summary>
    public void MMM()
    {
        Views.IsExistInQueue_of_WaitUntilReturnToMainViewScene(nameof(UIWorldPlotView), out var stories);
        if (stories.OfType<UIWorldPlotModel>().Any(story => story.storyGroupID == input))
        {
            return;
        }

        var level = input_str;
        Views.Open_WaitUntilReturnToMainViewScene(nameof(UIWorldPlotView), new UIWorldPlotModel(input, () =>
        {
            var played = WorldMapProxy.GetInstance().PLayedStoryLevelIDs;
            if (!played.Contains(level))
            {
                played.Add(level);
            }
        }));
    }

    /// <summary>Tells the story at once.</summary>
    public void EEE() => Views.Open<UIWorldPlotView>(new UIWorldPlotModel(input));

    /// <summary>Finds the node's place among its siblings.</summary>
    public void LLL() => result = trans == null ? result : $"{trans.SiblingIndex}";

    public void KKK() => Views.Open<UIGachaRoleCardView>();

    public void JJJ() => Views.Open<UIFishRestaurantView>();

    /// <summary>Fills the restaurant's store.</summary>
    public void III()
    {
        foreach (var fish in Rows<FishingItemTableData>.All.Where(item => item.IsFish).Take(RestaurantFish))
        {
            FishRestaurantProxy.GetInstance().Push2Store(new CaughtFish(fish.ID, fish.Longest), instanceID: 1);
        }
    }

    /// <summary>Shows a tier of the starry base.</summary>
    public void HHH() => Views.Open<UIStarryBaseTierHonorView>(new UIStarryBaseTierHonorModel(input));

    /// <summary>Shows a promotion from the lowest tier to the next.</summary>
    public void GGG() => UICommonTierHandlerFunction.OpenStarryBaseTierView(1, 2);

    /// <summary>Writes in red.</summary>
    public void FFF()
    {
        if (text != null)
        {
            (text.Text, text.Color) = ("ABC", Theme.ColorOf("text-short"));
        }
    }

    public void OpenJJC() => Views.Open<UIArenaRankView>();

    public void OpenManor() => MSG_GAMESTATE_GOTO_MANOR.Post(new GameManorParameter(ManorProxy.CurrentStorageHelper.ActivityID));

    public void OpenSheep(int levelID) => MSG_SHEEP_LEVEL_SELECT.Post(levelID);

    /// <summary>Finds out the server's time, as a clock here would show it.</summary>
    public void AAA() => result = TimeHelper.FormatTime2String(TimeHelper.GetTimeStamp());

    /// <summary>Turns the wheel.</summary>
    public void DDD() => controller?.Rotate(angle, () => Log.Info("@@@@Done@@@@"));

    protected override void OnUpdate()
    {
        if (Input.WasPressed(Key.J))
        {
            MMM();
        }
    }
}
