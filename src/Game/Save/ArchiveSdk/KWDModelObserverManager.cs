/*
 * Keeps a list of observers and calls them one after another, in the order they were added, before
 * a notification returns.
 */
namespace Game.Save;

/// <summary>Passes changes to saved models on to whoever archives them; for the main thread.</summary>
public sealed class KWDModelObserverManager : CSingleton<KWDModelObserverManager>
{
    private readonly List<IKWDModelObserver> _observers = [];

    public void AddKwdModelObserver(IKWDModelObserver? observer)
    {
        // Adding an observer twice leaves one entry, so one removal is enough to silence it.
        if (observer != null && !_observers.Contains(observer))
        {
            _observers.Add(observer);
        }
    }

    public void RemoveKwdModelObserver(IKWDModelObserver observer) => _observers.Remove(observer);

    /// <summary>
    /// An observer must not add or remove observers during its call: ForEach throws once the list
    /// has changed. An exception from one observer also keeps the later ones from hearing.
    /// </summary>
    public void NotifyModelPropertyAddOrUpdate(string path, string variableType, string oldValue, string? newValue) =>
        _observers.ForEach(observer => observer.AddOrUpdate(path, variableType, oldValue, newValue));

    public void NotifyModelPropertyDelete(string path, string variableType, string oldValue, string? newValue) =>
        _observers.ForEach(observer => observer.Delete(path, variableType, oldValue, newValue));
}
