namespace Game.UI;

// Views inside other views, such as the pages of a tabbed screen.
public abstract partial class UIBaseView
{
    private readonly List<UIBaseView> _attached = [];

    /// <summary>Binds the view to widgets that another view has built from its file, as with the pages of a tabbed screen.</summary>
    public void AttachPanel(Widget panel)
    {
        Root = panel;
        Bind(panel);
        Guard.Run(OnLoadedFunction, this);
    }

    /// <summary>Opens an attached view: no motion, no sound, and the manager does not know of it.</summary>
    public void ShowPanel(UIModel? args = null)
    {
        if (Accepts(args))
        {
            Root?.Active = true;
            RunOpenHooks(args);
        }
    }

    public void HidePanel()
    {
        Root?.Active = false;
        if (IsOpen)
        {
            RunCloseHooks();
        }
    }

    /// <summary>
    /// Makes a view of a page that this view's markup includes. Show it with <see cref="ShowPanel"/>; it closes with this view.
    /// </summary>
    protected T Attach<T>(Widget panel) where T : UIBaseView, new() => Attach(new T(), panel);

    /// <summary>As <see cref="Attach{T}(Widget)"/>, for a page with a view file of its own, which is built inside a widget.</summary>
    protected T BuildPage<T>(Widget parent) where T : UIBaseView, new()
    {
        var view = new T();
        return Attach(view, ViewFiles.Build(view.ViewFile, parent));
    }

    private T Attach<T>(T view, Widget panel) where T : UIBaseView
    {
        _attached.Add(view);
        view.AttachPanel(panel);
        panel.Active = false;
        return view;
    }
}
