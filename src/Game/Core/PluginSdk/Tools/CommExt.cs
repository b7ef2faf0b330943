using System.Globalization;

namespace VURUD.Plugin.Utils;

/// <summary>Reads typed values from a map of loose ones, and races an action against a time limit.</summary>
public static class CommExt
{
    /// <summary>The value of a key, converted if need be, or the default when there is none.</summary>
    public static T? Get<T>(this IReadOnlyDictionary<string, object?>? map, string? key, T? defVal = default)
    {
        if (key is null || map?.GetValueOrDefault(key) is not { } value)
        {
            return defVal;
        }

        return value is T typed ? typed : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
    }

    /// <summary>Runs an action on a worker thread and tells whether the time ran out first; the action goes on all the same.</summary>
    public static async Task<bool> CheckTimeout(Action action, float seconds)
    {
        var work = Background.Run(() => Guard.Run(action));
        return await Task.WhenAny(work, Task.Delay(TimeSpan.FromSeconds(seconds))).ConfigureAwait(false) != work;
    }
}
