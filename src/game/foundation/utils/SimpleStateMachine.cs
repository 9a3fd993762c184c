namespace Zelk.Utils;

/// <summary>A mode of a screen: what happens on the way in and out.</summary>
public class State<TData, TAdditionalData, TStateKind>
{
    public required TStateKind kind;

    /// <summary>Data, additional data, the kind before.</summary>
    public required Action<TData, TAdditionalData, TStateKind?> onStateEnter;

    /// <summary>Previous data, additional data, the kind after.</summary>
    public Action<TData, TAdditionalData, TStateKind>? onStateExit;

    public Action<TData, TAdditionalData, TStateKind>? onDestroy;
}

/// <summary>States by kind, one of which is current at most.</summary>
public class SimpleStateMachine<TState, TData, TAdditionalData, TStateKind>
    where TState : State<TData, TAdditionalData, TStateKind>
    where TStateKind : notnull
{
    readonly Dictionary<TStateKind, TState> _states = [];
    TState? _currentState;

    public SimpleStateMachine(TState[] states)
    {
        foreach (var state in states)
            _states[state.kind] = state;
    }

    public TState? GetCurrentState() => _currentState;

    /// <summary>An unknown kind leaves no state current and gives false.</summary>
    public bool SwitchState(TStateKind kind, TData data, TAdditionalData additionalData, TData previousData)
    {
        _currentState?.onStateExit?.Invoke(previousData, additionalData, kind);
        var previous = _currentState is null ? default : _currentState.kind;
        _currentState = _states.GetValueOrDefault(kind);
        if (_currentState is null)
            return false;
        _currentState.onStateEnter(data, additionalData, previous);
        return true;
    }

    public void Clear(TData data, TAdditionalData additionalData)
    {
        _currentState = null;
        foreach (var (kind, state) in _states)
            state.onDestroy?.Invoke(data, additionalData, kind);
        _states.Clear();
    }
}
