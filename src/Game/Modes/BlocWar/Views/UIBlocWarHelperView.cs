namespace Game.Modes.BlocWar;

/// <summary>The rules of the war, or those of its training.</summary>
public sealed class UIBlocWarHelperView : UIBaseView<UIBlocWarHelperComponents, UIBlocWarHelperModel>
{
    protected override UIBlocWarHelperModel DefaultModel => new();

    public static void Show(int type) => UIManager.GetInstance().Open<UIBlocWarHelperView>(new UIBlocWarHelperModel(type));

    /// <summary>Shows the page unasked, if the player's flag says that they have never seen it.</summary>
    public static void ShowOnce(int type, int flag)
    {
        if (!Player.GetInstance().GetPlayerFlag(flag) && UIManagerExtension.MayInterrupt)
        {
            Player.GetInstance().SetPlayerFlag(flag, true);
            Show(type);
        }
    }

    protected override void OnOpenFunction() => (Ui.Layout1.Active, Ui.Layout2.Active) = (Model.Type == 1, Model.Type == 2);
}
