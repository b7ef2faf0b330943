namespace Engine.Canvas;

/// <summary>A widget that two fingers can pinch.</summary>
public interface IPinchHandler
{
    void OnBeginPinch(PinchEventData pinch);

    void OnPinch(PinchEventData pinch);

    void OnEndPinch(PinchEventData pinch);
}
