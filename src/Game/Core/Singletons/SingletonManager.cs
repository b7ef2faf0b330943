using System.Runtime.ExceptionServices;

namespace Game.Core;

/// <summary>Knows every singleton: resets them at an account switch and drops them when the stage is reset.</summary>
public static class SingletonManager
{
    private static readonly Lock Gate = new();
    private static readonly List<IChangeUser> Singles = [];
    private static readonly Stack<Action> FilledSlots = [];

    static SingletonManager() => Stage.Resetting += DropAll;

    /// <summary>The owner for listeners and timers that belong to the logged-in player; it ends at logout.</summary>
    public static Scope UserScope { get; } = new();

    /// <summary>The owner for listeners that last as long as the game runs.</summary>
    public static Scope GameScope { get; } = new();

    public static void OnSingletonCreated(IChangeUser singleton)
    {
        lock (Gate)
        {
            if (!Singles.Contains(singleton))
            {
                Singles.Add(singleton);
            }
        }
    }

    public static void Remove(IChangeUser singleton)
    {
        lock (Gate)
        {
            Singles.Remove(singleton);
        }
    }

    /// <summary>
    /// Resets every singleton. One that fails cannot leave the others with the old account's data: its error is raised last.
    /// </summary>
    public static void ChangeUser()
    {
        UserScope.Dispose();
        IChangeUser[] singles;
        lock (Gate)
        {
            singles = [.. Singles];
        }

        ExceptionDispatchInfo? firstError = null;
        foreach (var single in singles)
        {
            try
            {
                single.ChangeUser();
            }
            catch (Exception error) when (firstError == null)
            {
                firstError = ExceptionDispatchInfo.Capture(error);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }

        firstError?.Throw();
    }

    /// <summary>Forgets every singleton, newest first, as if the process had just started.</summary>
    public static void DropAll()
    {
        UserScope.Dispose();
        GameScope.Dispose();
        while (TakeNewestSlot() is { } empty)
        {
            Guard.Run(empty);
        }
    }

    internal static void OnSlotFilled(Action empty)
    {
        lock (Gate)
        {
            FilledSlots.Push(empty);
        }
    }

    private static Action? TakeNewestSlot()
    {
        lock (Gate)
        {
            return FilledSlots.TryPop(out var empty) ? empty : null;
        }
    }
}
