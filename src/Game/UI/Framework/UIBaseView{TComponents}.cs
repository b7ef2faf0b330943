namespace Game.UI;

/// <summary>A view with typed access to the named widgets of its markup.</summary>
public abstract class UIBaseView<TComponents> : UIBaseView
    where TComponents : ViewComponents, IViewComponents<TComponents>
{
    /// <summary>The widgets; they exist from the loaded hook on.</summary>
    public TComponents Ui { get; private set; } = null!;

    protected sealed override string ViewFile => TComponents.ViewFile;

    private protected sealed override void Bind(Widget root) => Ui = TComponents.Bind(root);
}
