// What more slots for treasure boxes cost.
