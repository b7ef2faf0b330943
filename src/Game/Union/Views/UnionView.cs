namespace Game.Union;

/// <summary>A screen of the player's union: it follows every change of the union, and closes when the player is out of it.</summary>
public abstract class UnionView<TComponents> : UIBaseView<TComponents>
    where TComponents : ViewComponents, IViewComponents<TComponents>
{
    protected static UnionProxy Union => UnionProxy.GetInstance();

    protected static UIManager Views => UIManager.GetInstance();

    public override UIModel? CreateSample()
    {
        Union.ShowSample();
        UnionBossProxy.GetInstance().ShowSample();
        return null;
    }

    protected sealed override void OnOpenFunction()
    {
        MSG_UNION_QUIT.Listen(OpenScope, CloseSelf);
        MSG_ACTIVITY_UNION_UPDATE_INFO.Listen(OpenScope, RefreshLocalizationFunction);
        OnOpened();
    }

    protected virtual void OnOpened()
    {
    }
}
