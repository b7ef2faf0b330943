namespace Game.UI;

/// <summary>The rules of a screen apart from its widgets, for the few screens that have enough of them.</summary>
public class UIBasePresenter
{
    protected UIBaseView? m_uiPanelView { get; private set; }

    public virtual void AttachView(UIBaseView view) => m_uiPanelView = view;

    /// <summary>Called before the view's open hook whenever it is opened with arguments.</summary>
    public virtual void SetUIModel(UIModel model)
    {
    }
}
