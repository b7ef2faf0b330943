namespace Engine.Drawing;

/// <summary>Makes the visuals on and below its node sort among themselves, and as one thing against all others.</summary>
public sealed class SortingGroup : Sortable;
