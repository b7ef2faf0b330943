namespace Game.UI;

/// <summary>A view that is opened with arguments of one type; without them, and without a default, it does not open.</summary>
public abstract class UIBaseView<TComponents, TModel> : UIBaseView<TComponents>
    where TComponents : ViewComponents, IViewComponents<TComponents>
    where TModel : UIModel
{
    /// <summary>The arguments of the latest opening; they stay after the close.</summary>
    public TModel Model { get; private set; } = null!;

    /// <summary>The arguments for an opening that brings none.</summary>
    protected virtual TModel? DefaultModel => null;

    public override UIModel? CreateSample() => DefaultModel;

    internal sealed override bool Accepts(UIModel? args)
    {
        if (args is TModel || DefaultModel != null)
        {
            return true;
        }

        Log.Error($"@UIManager {UIName} must be opened with a {typeof(TModel).Name}.");
        return false;
    }

    private protected sealed override void TakeArgs(UIModel? args)
    {
        base.TakeArgs(args);
        Model = args as TModel ?? DefaultModel!;
    }
}
