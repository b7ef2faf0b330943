namespace Engine.Canvas;

/// <summary>Whether an image, instead of being drawn, cuts its children to its shape or out of it.</summary>
public enum MaskKind
{
    None,
    Inside,
    Outside,
}
