namespace Zelk;

public sealed partial class CharacterProtoStats
{
    /// <summary>Keeps the result of a formula, works it out again when an input changes, and tells whoever watches.</summary>
    public class DependentObservableValue : IDependentObservableValue
    {
        readonly Func<int> _calculation;
        readonly ObservableIntProperty _property = new(0);
        readonly List<IDisposable> _dependencySubscriptions = [];
        readonly Action<int> onInputChanged;

        /// <summary>Follows nothing yet and stays 0 until it is asked to work.</summary>
        public DependentObservableValue(Func<int> calculation)
        {
            _calculation = calculation;
            onInputChanged = new Relay(this).InputChanged;
        }

        public DependentObservableValue(Func<int> calculation, params IReadOnlyList<IObservableValue<int>> dependencies)
            : this(calculation) =>
            ResetDependencies(dependencies);

        ~DependentObservableValue() => DropSubscriptions();

        public virtual int Value => _property.Value;

        public virtual IDisposable Subscribe(Action<int> action) => _property.Subscribe(action);

        public virtual void Invalidate() => _property.Set(_calculation());

        public void ResetDependencies(params IReadOnlyList<IObservableValue<int>> dependencies)
        {
            DropSubscriptions();
            for (var i = 0; i < dependencies.Count; i++)
                _dependencySubscriptions.Add(dependencies[i].Subscribe(onInputChanged));
            if (dependencies.Count > 0)
                Invalidate();
        }

        void DropSubscriptions()
        {
            foreach (var subscription in _dependencySubscriptions)
                subscription.Dispose();
            _dependencySubscriptions.Clear();
        }

        // Many characters follow the points of one prototype, which outlives them all: it must not keep them alive.
        sealed class Relay(DependentObservableValue value)
        {
            readonly WeakReference<DependentObservableValue> follower = new(value);

            public void InputChanged(int _)
            {
                if (follower.TryGetTarget(out var value))
                    value.Invalidate();
            }
        }
    }
}
