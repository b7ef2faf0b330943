using System.Collections;

namespace Game.Flow;

/// <summary>Runs the routines that belong to no node, view or state.</summary>
public sealed class GameCoroutineUtil : Singleton<GameCoroutineUtil>
{
    public Routine StartCoroutine(IEnumerator steps) => Routine.Start(steps, Scope);
}
