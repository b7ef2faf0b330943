/*
 * Presents the five outcomes of a theft or seize in one dialog. OnOpenFunction decides by type
 * which parts are visible, and RefreshLocalizationFunction fills the texts, including those of
 * hidden parts. The amounts arrive as finished strings and are shown as given.
 */
using static Game.Modes.StarryBase.UIStarryBaseStarStealOrSeizeSuccessModel.Type;

namespace Game.Modes.StarryBase;

/// <summary>What a theft or a seize has brought.</summary>
public sealed class UIStarryBaseStarStealOrSeizeResultView
    : UIBaseView<UIStarryBaseStarStealOrSeizeResultComponents, UIStarryBaseStarStealOrSeizeSuccessModel>
{
    public override UIModel CreateSample() => new UIStarryBaseStarStealOrSeizeSuccessModel(Seize_Battle_Victory, "86", "240", null);

    protected override void OnLoadedFunction()
    {
        Ui.Confirm.Clicked.Add(CloseSelf);
        Ui.Replay.Clicked.Add(() =>
        {
            CloseSelf();
            // The button shows for every battle, whether or not a report came with it; without
            // one, the click only closes the view.
            if (Model.storyReport is { } fight)
            {
                StarryBaseSystem.ReplayStory(fight);
            }
        });
    }

    protected override void OnOpenFunction()
    {
        var isWon = Model.type is not (Steal_Battle_Defeat or Seize_Battle_Defeat);
        Ui.Loot.Active = Ui.Rays.Active = Ui.AllIncome.Active = isWon;
        Ui.Bruise.Active = !isWon;
        // Only a won seize leaves an earlier star behind whose income has to be told apart.
        Ui.Story.Active = Ui.OrigionStarIncome.Active = Model.type == Seize_Battle_Victory;
        Ui.Replay.Active = Model.isBattle;
    }

    protected override void RefreshLocalizationFunction()
    {
        // The unnoticed theft and the theft won in battle share the last title.
        Ui.Panel.Title.Key = Model.type switch
        {
            Steal_Battle_Defeat => "据点战报key03",
            Seize_Battle_Defeat => "据点战报key05",
            Seize_Battle_Victory => "据点弹窗key04",
            _ => "据点偷窃key02",
        };
        Ui.Story.Key = "据点弹窗key05";
        Ui.AllIncome.Format(
            Model.type == Seize_Battle_Victory ? "据点弹窗key23" : "据点弹窗key14", StarryBasePlayerInfoModelHelper.Coin, Model.income);
        Ui.OrigionStarIncome.Format("据点弹窗key24", StarryBasePlayerInfoModelHelper.Coin, Model.origionStarIncome);
    }
}
