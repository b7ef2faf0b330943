namespace Game.Modes.Dungeons;

/// <summary>Greets an assault at its first step.</summary>
public sealed class UIAssaultDungeonChooseTagInitView : UIBaseView<UIAssaultDungeonChooseTagInitComponents>
{
    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);
}
