using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A test that treats a destroyed node like a missing one.</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { IsDestroyed: false };
}
