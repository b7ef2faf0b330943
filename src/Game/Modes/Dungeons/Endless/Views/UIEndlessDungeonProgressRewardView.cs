/*
 * Lists the layers with their milestones; RefreshLocalizationFunction does all the filling, at
 * opening and again whenever a reward has been received.
 */
namespace Game.Modes.Dungeons;

/// <summary>The first-clear rewards of every layer.</summary>
public sealed class UIEndlessDungeonProgressRewardView : UIBaseView<UIEndlessDungeonProgressRewardComponents>
{
    protected override void OnOpenFunction()
    {
        MSG_ENDLESS_DUNGEON_RECEIVED_REWARD.Listen(OpenScope, RefreshLocalizationFunction);
        // Listening alone fills nothing, so the first filling is asked for here.
        RefreshLocalizationFunction();
    }

    protected override void RefreshLocalizationFunction() =>
        Ui.Layers.Show<UIEndlessDungeonProgressRewardComponents.Line, EndlessDungeonTableDataItem>(
            EndlessDungeonProxy.Layers.Items,
            (line, layer) =>
            {
                line.Number.Format("地牢奖励楼层文字", layer.ID);
                line.Milestones.Show(layer);
            });
}
