/*
 * Keeps an object's observers and passes each change record to them in the order they were
 * attached.
 */
using Newtonsoft.Json;

namespace Game.Save;

/// <summary>The sending end of the change channel. Only members marked for JSON are part of its text form.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class Subject
{
    /// <summary>
    /// Replaced as a whole, never changed in place, so an observer that detaches during NotifyAll
    /// doesn't disturb the running loop.
    /// </summary>
    private Observer[] _observers = [];

    public static string ToJsonString(object? value) => JsonConvert.SerializeObject(value);

    public void Attach(Observer observer) => _observers = [.. _observers, observer];

    public void Detach(Observer observer)
    {
        // Takes out the first match only; an observer attached twice stays attached once, and an
        // unknown one is ignored.
        var index = Array.IndexOf(_observers, observer);
        if (index >= 0)
        {
            _observers = [.. _observers.AsSpan(0, index), .. _observers.AsSpan(index + 1)];
        }
    }

    public void NotifyAll(string path, string variableType, int operate, string oldValue, string newValue)
    {
        foreach (var observer in _observers)
        {
            observer.Update(path, variableType, operate, oldValue, newValue);
        }
    }

    public override string ToString() => ToJsonString(this);
}
