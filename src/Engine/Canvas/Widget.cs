namespace Engine.Canvas;

/// <summary>A rectangle on the canvas.</summary>
public class Widget : Node;
