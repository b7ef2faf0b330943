/*
 * Shows a greeting that its button closes, and on closing runs the callback of the model, if there
 * is one.
 */
namespace Game.Modes.Dungeons;

/// <summary>Greets an assault at its first step.</summary>
public sealed class UIAssaultDungeonChooseTagInitView
    : UIBaseView<UIAssaultDungeonChooseTagInitComponents, UIAssaultDungeonChooseTagInitModel>
{
    /// <summary>
    /// Lets the greeting open without a model; closing it then calls nothing.
    /// </summary>
    protected override UIAssaultDungeonChooseTagInitModel DefaultModel => new();

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnCloseFunction() => Model.OnClose?.Invoke();
}
