/*
 * A single shared observer, attached to a model when it enters a tree and detached when it leaves,
 * that logs change records and forwards them to KWDModelObserverManager.
 */
namespace Game.Save;

/// <summary>Watches every model that is part of a tree and hands its change records on to the archive SDK.</summary>
public sealed class ModelDataObserver : Observer
{
    private static readonly ModelDataObserver Instance = new();

    private ModelDataObserver()
    {
    }

    public static ModelDataObserver GetSingleton() => Instance;

    public void Update(string path, string variableType, int operate, string oldValue, string newValue)
    {
        // Relies on the codes being contiguous from 0 to 3; -1 or 4 is dropped before the log.
        if (operate is < KwdModelConstant.MODEL_DATA_ADD or > KwdModelConstant.MODEL_DATA_CLEAR)
        {
            return;
        }

        KwdArchiveLogger.Log($"---   类型为：  {variableType}     {path}   旧值：{oldValue}   新值：{newValue}");
        // Add (0) and update (1) go here; a clear (3) is passed on as a delete, like 2.
        if (operate <= KwdModelConstant.MODEL_DATA_UPDATE)
        {
            KWDModelObserverManager.Instance.NotifyModelPropertyAddOrUpdate(path, variableType, oldValue, newValue);
        }
        else
        {
            KWDModelObserverManager.Instance.NotifyModelPropertyDelete(path, variableType, oldValue, newValue);
        }
    }
}
