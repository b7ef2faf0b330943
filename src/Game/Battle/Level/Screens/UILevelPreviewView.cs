namespace Game.Battle;

/// <summary>Names the wave of the endless dungeon that is about to come.</summary>
public sealed class UILevelPreviewView : UIBaseView<UILevelPreviewComponents>
{
    protected override void OnOpenFunction() => Ui.Wave.Text = $"{LevelHelper.GetInstance().CurrentWave}";
}
