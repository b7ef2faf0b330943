using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Tests that treat a destroyed node or component like a missing one.</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { IsDestroyed: false };

    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };
}
