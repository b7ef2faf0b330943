namespace Game.Save;

/// <summary>Watches every model that is part of a tree and hands its change records on to the cloud-save SDK.</summary>
public sealed class ModelDataObserver : Observer
{
    private static readonly ModelDataObserver Instance = new();

    private ModelDataObserver()
    {
        Stage.Resetting += () => (AddedOrUpdated, Deleted) = (null, null);
    }

    public delegate void ChangeHandler(string path, string variableType, string oldValue, string newValue);

    public event ChangeHandler? AddedOrUpdated;

    public event ChangeHandler? Deleted;

    public static ModelDataObserver GetSingleton() => Instance;

    public void Update(string path, string variableType, int operate, string oldValue, string newValue)
    {
        if (operate is < KwdModelConstant.MODEL_DATA_ADD or > KwdModelConstant.MODEL_DATA_CLEAR)
        {
            return;
        }

        Log.Info($"---   类型为：  {variableType}     {path}   旧值：{oldValue}   新值：{newValue}");
        var handlers = operate <= KwdModelConstant.MODEL_DATA_UPDATE ? AddedOrUpdated : Deleted;
        handlers?.Invoke(path, variableType, oldValue, newValue);
    }
}
