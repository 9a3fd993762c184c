using System.Text;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk.UI.Utils;

/// <summary>The kinds of the screens that are open. Closing one brings back what lay below it.</summary>
public sealed class CanvasesStackedSwitcher
{
    const int DEFAULT_POINTER = -1;
    const int STACK_SIZE = 20;

    readonly CanvasKind[] _stack = new CanvasKind[STACK_SIZE];
    int _stackPointer = DEFAULT_POINTER;
    CanvasesSwitcher _switcher = null!;

    public void Init(CanvasesSwitcher switcher) => _switcher = switcher;

    public CanvasKind Top() => _stackPointer == DEFAULT_POINTER ? CanvasKind.None : _stack[_stackPointer];

    public void Push(CanvasKind kind)
    {
        _switcher.SetCanvasesEnabled(Top(), false);
        if (_stackPointer == STACK_SIZE - 1)
        {
            Log.Error($"Exceeds stack size {_stackPointer}");
            return;
        }
        _stack[++_stackPointer] = kind;
        _switcher.SetCanvasesEnabled(kind, true);
    }

    /// <summary>Takes off the kind if it is on top; the kind itself, or none when it is not.</summary>
    public CanvasKind Pop(CanvasKind kind)
    {
        if (_stackPointer == DEFAULT_POINTER)
        {
            Log.Error("No elements in the stack");
            return CanvasKind.None;
        }
        if (Top() != kind)
        {
            Log.Error($"Wrong kind: {kind} but expected {Top()}");
            return CanvasKind.None;
        }
        RemoveTop();
        _switcher.SetCanvasesEnabled(Top(), true);
        return kind;
    }

    /// <summary>Where the topmost one of the kind lies, from 0 at the bottom; -1 when there is none.</summary>
    public int Has(CanvasKind kind) => _stackPointer == DEFAULT_POINTER ? DEFAULT_POINTER : Array.LastIndexOf(_stack, kind, _stackPointer);

    /// <summary>Takes off everything down to the topmost one of the kind, and that too.</summary>
    public CanvasKind PopUntil(CanvasKind kind)
    {
        var last = Has(kind);
        if (last == DEFAULT_POINTER)
        {
            Log.Error("No such element in the stack");
            return CanvasKind.None;
        }
        while (_stackPointer >= last)
            RemoveTop();
        _switcher.SetCanvasesEnabled(Top(), true);
        return kind;
    }

    /// <summary>Puts a kind below all that are open; nothing is shown or hidden.</summary>
    public void SetBottom(CanvasKind kind)
    {
        if (_stackPointer == STACK_SIZE - 1)
        {
            Log.Error($"Exceeds stack size {_stackPointer}");
            return;
        }
        _stackPointer++;
        Array.Copy(_stack, 0, _stack, 1, _stackPointer);
        _stack[0] = kind;
    }

    /// <summary>The names of the kinds, a line each, from the top down.</summary>
    public string GetStackInfo()
    {
        var text = new StringBuilder();
        for (var i = _stackPointer; i >= 0; i--)
            text.Append(_stack[i]).Append('\n');
        return text.ToString();
    }

    void RemoveTop()
    {
        _switcher.SetCanvasesEnabled(Top(), false);
        _stackPointer--;
    }
}
