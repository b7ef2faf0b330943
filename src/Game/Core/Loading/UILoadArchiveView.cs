namespace Game.Core;

/// <summary>The loading picture without its bar, shown while the saved town is fetched.</summary>
public sealed class UILoadArchiveView : UIBaseView<UILoadArchiveComponents, UILoadArchiveModel>
{
    protected override UILoadArchiveModel DefaultModel => new(() => "Loading Archive...");

    protected override void OnOpenFunction()
    {
        Ui.Version.Text = GameVersion.GetInstance().CompleteFullVersion;
        UpdateFunction(0);
    }

    protected override void UpdateFunction(float deltaTime) => Ui.Description.Text = Localization.Template(Model.Description);
}
