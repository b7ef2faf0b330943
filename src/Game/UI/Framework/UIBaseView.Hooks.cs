namespace Game.UI;

// What a view can override to take part in its own life.
public abstract partial class UIBaseView
{
    /// <summary>Arguments, and any state they need, with which previews and the test of all views can open this one.</summary>
    public virtual UIModel? CreateSample() => null;

    /// <summary>Whether the view may open now. It is asked before every opening, also of one that has waited in the queue.</summary>
    public virtual bool CheckOpenCondition() => true;

    /// <summary>The tutorial passes the argument of a click-area step to the view it points at.</summary>
    public virtual void OnUIDrag(int value)
    {
    }

    /// <summary>
    /// Runs once, at start-up and after each logout, for a view that must listen before it is first opened. No table is loaded yet.
    /// </summary>
    protected virtual void OnCtorFunction()
    {
    }

    /// <summary>Runs once, when the widgets exist: wire the buttons here.</summary>
    protected virtual void OnLoadedFunction()
    {
    }

    /// <summary>Runs at every opening, also of a view that is open already: subscribe with <see cref="OpenScope"/> here.</summary>
    protected virtual void OnOpenFunction()
    {
    }

    /// <summary>Runs after the open hook, on a new day and whenever the language changes: fill the widgets here.</summary>
    protected virtual void RefreshLocalizationFunction()
    {
    }

    /// <summary>Runs when <see cref="MSG_UI_REFRESH"/> names this view while it is open.</summary>
    protected virtual void OnReciveRefreshMessage()
    {
    }

    /// <summary>A motion of the view's own in place of the standard one.</summary>
    protected virtual Tween? CreateOpenMotion() => null;

    protected virtual Tween? CreateCloseMotion() => null;

    protected virtual void OnOpenAnimationDoneFunction()
    {
    }

    protected virtual void OnCloseAnimationDoneFunction()
    {
    }

    /// <summary>Runs once the panel is hidden and <see cref="OpenScope"/> has ended.</summary>
    protected virtual void OnCloseFunction()
    {
    }

    protected virtual void OnDestroyFunction()
    {
    }

    /// <summary>Runs in every frame while the view is open.</summary>
    protected virtual void UpdateFunction(float deltaTime)
    {
    }
}
