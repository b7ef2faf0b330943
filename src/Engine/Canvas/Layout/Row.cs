namespace Engine.Canvas;

/// <summary>Children from left to right, centred in height.</summary>
public class Row() : Stack(along: 0);
